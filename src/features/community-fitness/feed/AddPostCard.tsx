import { CameraIcon } from 'phosphor-react-native/src/icons/Camera';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useKeepClear } from '@/components/overlay/keepClear';
import { Text } from '@/components/Text';
import {
  COLOR_BASE_WHITE,
  COLOR_BLACK_500,
  COLOR_GREY_600,
  RADIUS,
} from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { Portrait } from '../Portrait';

type Props = {
  avatar?: string | null;
  text?: string;
  icon?: ReactNode;
  onCardPress: () => void;
};

/** Looks like the field of a new post, and leads to its form. */
export const AddPostCard = ({
  avatar,
  text = 'What do you want to say?',
  icon = <CameraIcon size={20} color={COLOR_BLACK_500} />,
  onCardPress,
}: Props) => (
  <Touchable ref={useKeepClear()} onPress={onCardPress} style={styles.card}>
    <Portrait of={{ avatar }} size={36} />
    <Text size="large" numberOfLines={1} style={styles.text}>
      {text}
    </Text>
    {icon}
  </Touchable>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: COLOR_GREY_600,
    borderRadius: RADIUS.round,
    backgroundColor: COLOR_BASE_WHITE,
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.16)',
  },
  text: { flex: 1, color: COLOR_BLACK_500 },
});
