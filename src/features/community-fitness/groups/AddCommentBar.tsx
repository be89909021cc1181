import { ImageIcon } from 'phosphor-react-native/src/icons/Image';
import { PaperPlaneRightIcon } from 'phosphor-react-native/src/icons/PaperPlaneRight';
import { StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/Avatar';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_GREY_300 } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { getAvatarLink } from '@/core/links/fileLinks';

type Props = { avatar?: string; onPress?: () => void };

/** Looks like the field of a new comment, and opens the post, where that is. */
export const AddCommentBar = ({ avatar, onPress }: Props) => (
  <Touchable accessibilityLabel="Write a comment" onPress={onPress} style={styles.bar}>
    {avatar && <Avatar uri={getAvatarLink(avatar)} style={styles.avatar} />}
    <View style={styles.field}>
      <Text style={styles.text}>Add a comment</Text>
    </View>
    <ImageIcon size={22} color={COLOR_BLACK_500} />
    <PaperPlaneRightIcon size={22} color={COLOR_BLACK_500} />
  </Touchable>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  avatar: { width: 32, height: 32, borderRadius: 16, borderWidth: 0 },
  field: { flex: 1, padding: 12, borderRadius: 8, backgroundColor: COLOR_GREY_300 },
  text: { color: COLOR_BLACK_500 },
});
