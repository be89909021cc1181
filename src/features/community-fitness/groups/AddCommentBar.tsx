import { ImageIcon } from 'phosphor-react-native/src/icons/Image';
import { PaperPlaneRightIcon } from 'phosphor-react-native/src/icons/PaperPlaneRight';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_GREY_300, RADIUS } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { Portrait } from '../Portrait';

type Props = { avatar?: string; onPress?: () => void };

/** Looks like the field of a new comment, and opens the post, where that is. */
export const AddCommentBar = ({ avatar, onPress }: Props) => (
  <Touchable onPress={onPress} style={styles.bar}>
    {avatar && <Portrait of={{ avatar }} size={32} />}
    <View style={styles.field}>
      <Text style={styles.text}>Add a comment</Text>
    </View>
    <ImageIcon size={22} color={COLOR_BLACK_500} />
    <PaperPlaneRightIcon size={22} color={COLOR_BLACK_500} />
  </Touchable>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  field: { flex: 1, padding: 12, borderRadius: RADIUS.medium, backgroundColor: COLOR_GREY_300 },
  text: { color: COLOR_BLACK_500 },
});
