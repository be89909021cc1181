import { HeartIcon } from 'phosphor-react-native/src/icons/Heart';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Age } from '@/components/Age';
import { Text } from '@/components/Text';
import { COLOR_GREY_300, COLOR_RED_500, RADIUS } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { nameOf } from '@/core/utils/text';
import { Opening } from '../Opening';
import { Portrait } from '../Portrait';
import type { GroupPostComment } from '../records';
import { ImagesContainer } from './ImagesContainer';
import { splitLongMessages } from './splitLongMessages';

type Props = {
  comment: GroupPostComment;
  onPicturesPress: () => void;
  /** In a list of posts, it opens its post. */
  onPress?: () => void;
  /** Under a long post of the list only its beginning shows. */
  isCut?: boolean;
  /** On the open post: what can be done with it, and its likes. */
  menu?: ReactNode;
  onShowLikes?: () => void;
  likeButton?: ReactNode;
};

/** A comment under a group's post. */
export function Comment({ comment, isCut = false, menu, likeButton, ...on }: Props) {
  const { author, message, images, likes, createdAt } = comment;
  const age = <Age isStrict since={createdAt} />;
  return (
    <View style={styles.comment}>
      <Portrait of={author} size={30} />
      <View style={styles.body}>
        <Opening onPress={on.onPress} style={styles.bubble}>
          <View style={styles.row}>
            <Text style={styles.name}>{nameOf(author)}</Text>
            {menu ?? age}
          </View>
          {message ? (
            <Text numberOfLines={menu || isCut ? undefined : 4}>
              {isCut ? splitLongMessages(message) : message}
            </Text>
          ) : null}
        </Opening>
        {images && images.length > 0 && (
          <ImagesContainer images={images} onClick={on.onPicturesPress} />
        )}
        {menu && (
          <View style={styles.row}>
            {age}
            <Touchable
              accessibilityLabel={`${likes?.length ?? 0} likes`}
              onPress={on.onShowLikes}
              style={styles.likes}
            >
              <HeartIcon size={14} weight="fill" color={COLOR_RED_500} />
              <Text>{likes?.length ?? 0}</Text>
            </Touchable>
            {likeButton}
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  comment: { flexDirection: 'row', gap: 8 },
  body: { flex: 1, gap: 6 },
  bubble: { gap: 4, padding: 10, borderRadius: RADIUS.medium, backgroundColor: COLOR_GREY_300 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flex: 1, fontWeight: '600' },
  likes: { flexDirection: 'row', alignItems: 'center', gap: 4, minWidth: 44, minHeight: 44 },
});
