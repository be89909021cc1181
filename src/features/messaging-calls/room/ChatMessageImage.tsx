import { Image, StyleSheet } from 'react-native';
import { COLOR_GREY_400 } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useRequest } from '@/core/requests/useRequest';
import { getMediaUrl } from '../data/conversations';
import type { ChatMessage } from '../records';

type Props = { message: ChatMessage; onImagePress: (address: string) => void };

/** A photo. Its address works for a while only, so it is asked for when the photo comes in sight. */
export function ChatMessageImage({ message, onImagePress }: Props) {
  const { _id, media, image = message.picture?.uri } = message;
  const { data } = useRequest(() => getMediaUrl(media), media && !image ? _id : null);
  const address = image ?? data;

  if (!address && !media) return null;
  return (
    <Touchable
      accessibilityRole="imagebutton"
      accessibilityLabel="Photo"
      disabled={!address}
      onPress={() => address && onImagePress(address)}
    >
      <Image source={address ? { uri: address } : undefined} style={styles.image} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  image: { width: 160, height: 120, borderRadius: 12, backgroundColor: COLOR_GREY_400 },
});
