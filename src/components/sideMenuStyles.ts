import { StyleSheet } from 'react-native';
import { isOstrevin } from '@/core/config';
import { COLOR_BASE_BLACK, COLOR_BASE_WHITE, COLOR_RED_500, RADIUS } from './theme/tokens';

const circle = isOstrevin() ? 40 : 26;

/** The look of icon buttons in screen headers and of the marks on them. */
export const sideMenuStyles = StyleSheet.create({
  notificationDot: {
    position: 'absolute',
    top: 2,
    left: isOstrevin() ? 25 : 10,
    width: 10,
    height: 10,
    borderRadius: RADIUS.round,
    borderWidth: 1,
    borderColor: COLOR_BASE_WHITE,
    backgroundColor: COLOR_RED_500,
  },
  emergencyIconContainer: {
    position: 'absolute',
    top: -6,
    right: 5,
    width: 12,
    height: 12,
    borderRadius: 6,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR_BASE_WHITE,
  },
  iconButton: { marginRight: isOstrevin() ? 10 : 20 },
  iconCircle: {
    width: circle,
    height: circle,
    borderRadius: circle / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: `${COLOR_BASE_BLACK}70`,
  },
});
