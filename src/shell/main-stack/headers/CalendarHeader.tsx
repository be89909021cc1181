import { StyleSheet } from 'react-native';
import { Header, type HeaderProps } from '@/components/Header';
import { Arrow } from '@/components/icons/pictures/Arrow';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { areThereNewPosts } from '@/features/community-fitness/state/feed';
import {
  selectDisplayedMonthName,
  selectPickerVisible,
  setPickerVisible,
} from '@/features/reservations-events/state/events';

/** The month on show; a press on it opens the choice of months. */
export function CalendarHeader(props: HeaderProps) {
  const dispatch = useAppDispatch();
  const month = useAppSelector(selectDisplayedMonthName);
  const isPickerVisible = useAppSelector(selectPickerVisible);
  const hasNewPosts = useAppSelector(areThereNewPosts);
  return (
    <Header
      {...props}
      title={month}
      titleSuffix={<Arrow fill={COLOR_BASE_WHITE} style={styles.arrow} />}
      onTitlePress={() => dispatch(setPickerVisible(!isPickerVisible))}
      iconDot={hasNewPosts}
    />
  );
}

const styles = StyleSheet.create({
  /** Beside the month, not under it. */
  arrow: { position: 'absolute', left: '100%', top: '50%', marginTop: -4, marginLeft: 6 },
});
