/*
 * Shows a person's picture and, unless disabled, lets the user pick another from the image
 * library. The picked photo goes to `onChange`; the picture shown changes once the caller passes a
 * new `value`. While a photo is awaited or uploaded, a spinner covers the picture and both press
 * areas are blocked.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useAwaitedPhotos, useAwaiting } from '@/core/forms/awaitedPhotos';
import { getAvatarLink } from '@/core/links/fileLinks';
import { launchImageLibrary } from '@/core/utils/pictures';
import type { Picture } from '@/platform/photos';
import { Avatar } from '../Avatar';
import { InfoModal } from '../dialogs/InfoModal';
import { Edit } from '../icons/controls/Edit';
import { Text } from '../Text';
import { COLOR_BASE_BLACK, COLOR_BASE_WHITE, COLOR_BLACK_500, RADIUS } from '../theme/tokens';
import { Touchable } from '../Touchable';

type Props = {
  /** The address of the present picture. */
  value?: string;
  onChange: (picture: Picture) => void;
  placeholder?: string;
  /** Only shows the picture. */
  disabled?: boolean;
  /** The chosen photo is on its way to the server. */
  isUploading?: boolean;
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
  isUploading: isOnItsWay = false,
  isPhotoDeletionRestricted = false,
  style,
  avatarSize = 84,
}: Props) {
  const [isNoticeShown, setIsNoticeShown] = useState(false);
  // Wraps `onChange`: the picture handed to `onChosen` below is meant for it.
  const awaitPhoto = useAwaiting(onChange);
  // Busy from either side: a photo still being awaited, or an upload the caller reports.
  const isUploading = useAwaitedPhotos().length > 0 || isOnItsWay;
  const hasPhoto = Boolean(value) && !value?.endsWith('/avatar.png');
  // `||` makes an empty placeholder fall back as well, which `??` wouldn't.
  const text = placeholder || 'Change Photo';

  // Shared by the picture and the text beside it, so the restriction holds for both.
  const handleAvatarChange = () => {
    // Ends here with the notice, before the library is opened.
    if (isPhotoDeletionRestricted && hasPhoto) return setIsNoticeShown(true);
    void awaitPhoto((onChosen) =>
      launchImageLibrary(PHOTO_SIZE, PHOTO_SIZE, ([picture]) => onChosen(picture)),
    );
  };

  return (
    <View style={[styles.row, style]}>
      <Touchable
        accessibilityLabel="Photo"
        accessibilityState={{ busy: isUploading }}
        disabled={disabled || isUploading}
        onPress={handleAvatarChange}
      >
        <Avatar
          uri={value || getAvatarLink('avatar.png')}
          style={[
            styles.picture,
            { width: avatarSize, height: avatarSize, borderRadius: avatarSize / 2 },
          ]}
        />
        {isUploading && (
          <ActivityIndicator
            accessibilityLabel="Uploading the photo"
            color={COLOR_BASE_WHITE}
            style={[styles.uploading, { borderRadius: avatarSize / 2 }]}
          />
        )}
        {!disabled && <Edit style={styles.badge} />}
      </Touchable>
      {!disabled && (
        <Touchable
          disabled={isUploading}
          hitSlop={14}
          onPress={handleAvatarChange}
          style={styles.textArea}
        >
          <Text style={styles.text}>{text}</Text>
        </Touchable>
      )}
      <InfoModal
        isVisible={isNoticeShown}
        bodyText="To update your avatar photo, please contact the community administrator."
        onPress={() => setIsNoticeShown(false)}
      />
    </View>
  );
}

/**
 * The "80" appended to the black is the alpha of a hex colour, 128 of 255 or about half, so the
 * picture shows through; this needs a colour of six hex digits. The overlay takes the same radius
 * as the picture, 42 at the default size of 84, to cover the circle exactly.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  picture: { borderWidth: 0 },
  uploading: { ...StyleSheet.absoluteFill, backgroundColor: `${COLOR_BASE_BLACK}80` },
  badge: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    width: 24,
    height: 24,
    borderRadius: RADIUS.round,
    marginRight: 0,
    backgroundColor: COLOR_BASE_BLACK,
  },
  textArea: { flexShrink: 1, marginLeft: 20 },
  text: { color: COLOR_BLACK_500 },
});
