import { useState } from 'react';
import { Pressable, StyleSheet, type StyleProp, type ViewStyle, View } from 'react-native';
import { getAvatarLink } from '@/core/utils/fileLinks';
import { launchImageLibrary } from '@/core/utils/pictures';
import type { Picture } from '@/platform/photos';
import { Avatar } from './Avatar';
import { Edit } from './icons/controls/Edit';
import { InfoModal } from './InfoModal';
import { Text } from './Text';
import { COLOR_BASE_BLACK, COLOR_BLACK_100 } from './theme/tokens';

type Props = {
  /** The address of the present picture. */
  value?: string;
  onChange: (picture: Picture) => void;
  placeholder?: string;
  disabled?: boolean;
  /** A person who has a photo can't change it; a first one is always welcome. */
  isPhotoDeletionRestricted?: boolean;
  style?: StyleProp<ViewStyle>;
  avatarSize?: number;
};

const PHOTO_SIZE = 200;

/** Picks a new photo of a person and hands it to the caller, who uploads it. */
export function AvatarField({
  value,
  onChange,
  placeholder,
  disabled = false,
  isPhotoDeletionRestricted = false,
  style,
  avatarSize = 84,
}: Props) {
  const [isNoticeShown, setIsNoticeShown] = useState(false);
  const hasPhoto = Boolean(value) && !value?.endsWith('/avatar.png');
  const text = placeholder || 'Change Photo';

  const handleAvatarChange = () => {
    if (isPhotoDeletionRestricted && hasPhoto) return setIsNoticeShown(true);
    void launchImageLibrary(PHOTO_SIZE, PHOTO_SIZE, ([picture]) => onChange(picture));
  };

  return (
    <View style={[styles.row, style]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Photo"
        disabled={disabled}
        onPress={handleAvatarChange}
        style={({ pressed }) => pressed && styles.pressed}
      >
        <Avatar
          uri={value || getAvatarLink('avatar.png')}
          style={[
            styles.picture,
            { width: avatarSize, height: avatarSize, borderRadius: avatarSize / 2 },
          ]}
        />
        <Edit style={styles.badge} />
      </Pressable>
      <Pressable
        accessibilityRole="button"
        disabled={disabled}
        hitSlop={14}
        onPress={handleAvatarChange}
        style={({ pressed }) => [styles.textArea, pressed && styles.pressed]}
      >
        <Text style={styles.text}>{text}</Text>
      </Pressable>
      <InfoModal
        isVisible={isNoticeShown}
        bodyText="To update your avatar photo, please contact the community administrator."
        onPress={() => setIsNoticeShown(false)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  pressed: { opacity: 0.6 },
  picture: { borderWidth: 0 },
  badge: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    width: 24,
    height: 24,
    borderRadius: 12,
    marginRight: 0,
    backgroundColor: COLOR_BASE_BLACK,
  },
  textArea: { flexShrink: 1, marginLeft: 20 },
  text: { color: COLOR_BLACK_100, fontSize: 14 },
});
