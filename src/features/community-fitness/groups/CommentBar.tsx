import { ImageIcon } from 'phosphor-react-native/src/icons/Image';
import { PaperPlaneRightIcon } from 'phosphor-react-native/src/icons/PaperPlaneRight';
import { XIcon } from 'phosphor-react-native/src/icons/X';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { LeaveQuestion } from '@/components/dialogs/LeaveQuestion';
import { PhotoSheet } from '@/components/dialogs/PhotoSheet';
import { Input } from '@/components/forms/Input';
import { RemovablePhoto } from '@/components/forms/RemovablePhoto';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { COLOR_BLACK_800, COLOR_PRIMARY } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useHasLargeText } from '@/components/useHasLargeText';
import { useAwaitedPhotos, useAwaitsPhotos } from '@/core/forms/awaitedPhotos';
import { getGroupsImageLink } from '@/core/links/fileLinks';
import { selectProfileData } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { Portrait } from '../Portrait';
import type { CommentBarState } from './useCommentBar';

const PICTURES = 5;

/** At the foot of a post: its next comment, with pictures. */
export function CommentBar({ bar }: { bar: CommentBarState }) {
  const avatar = useAppSelector((state) => selectProfileData(state).avatar);
  const [isSheetOpen, setIsSheetOpen] = useState(false);
  const side = Math.min(useWindowDimensions().width / 4, 140) - 20;
  const hasLargeText = useHasLargeText();
  const { message, images, isSubmitting } = bar;
  const awaited = useAwaitedPhotos();
  const awaitsPhotos = useAwaitsPhotos();
  const canAdd = images.length + awaited.length < PICTURES && !isSubmitting;
  const canSend = (message !== '' || images.length > 0) && !isSubmitting && !awaitsPhotos;

  return (
    <ScrollViewFooter style={styles.bar}>
      {images.length + awaited.length > 0 && (
        <View pointerEvents={isSubmitting ? 'none' : 'auto'} style={styles.pictures}>
          {images.map((image, index) => (
            <RemovablePhoto
              key={typeof image === 'string' ? image : image.uri}
              uri={typeof image === 'string' ? getGroupsImageLink(image) : image.uri}
              label={`Picture ${index + 1}`}
              onRemove={() => bar.removeImage(image)}
              style={{ width: side, height: side }}
            />
          ))}
          {awaited.map((giveUp, index) => (
            <RemovablePhoto key={index} onRemove={giveUp} style={{ width: side, height: side }} />
          ))}
        </View>
      )}
      <View style={styles.row}>
        <Portrait of={{ avatar }} size={32} />
        <Input
          value={message}
          onChangeText={bar.setMessage}
          placeholder="Write comment..."
          inputType="textarea"
          numberOfLines={3}
          isDisabled={isSubmitting}
          containerStyle={styles.field}
          style={[styles.text, hasLargeText && styles.tall]}
        />
        {bar.isEditing && (
          <Touchable
            accessibilityLabel="Stop editing"
            onPress={bar.stopEditing}
            style={styles.icon}
          >
            <XIcon size={20} color={COLOR_BLACK_800} />
          </Touchable>
        )}
        <Touchable
          accessibilityLabel="Add a picture"
          disabled={!canAdd}
          onPress={() => setIsSheetOpen(true)}
          style={[styles.icon, !canAdd && styles.disabled]}
        >
          <ImageIcon size={24} color={COLOR_BLACK_800} />
        </Touchable>
        <Touchable
          accessibilityLabel="Send comment"
          disabled={!canSend}
          onPress={() => void bar.send()}
          style={[styles.icon, !canSend && styles.disabled]}
        >
          <PaperPlaneRightIcon size={24} weight="fill" color={COLOR_PRIMARY} />
        </Touchable>
      </View>
      <LeaveQuestion isUnsaved={bar.isUnsaved} isSending={isSubmitting} draft={bar.about} />
      <PhotoSheet
        isVisible={isSheetOpen}
        onClose={() => setIsSheetOpen(false)}
        onPhoto={bar.addImage}
        size={600}
      />
    </ScrollViewFooter>
  );
}

const styles = StyleSheet.create({
  bar: { gap: 8, paddingVertical: 8 },
  pictures: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center' },
  field: { flex: 1, marginLeft: 8, marginTop: 0, marginBottom: 0 },
  text: { height: 68 },
  // Two lines of large text.
  tall: { height: 104 },
  icon: { width: 40, height: 44, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.3 },
});
