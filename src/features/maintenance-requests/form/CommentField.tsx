import { PaperPlaneRightIcon } from 'phosphor-react-native/src/icons/PaperPlaneRight';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { LeaveQuestion } from '@/components/dialogs/LeaveQuestion';
import { Input } from '@/components/forms/Input';
import { COLOR_PRIMARY } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useDraft, usePlaceOfNew } from '@/core/forms/drafts';
import { useSubmit } from '@/core/requests/useSubmit';
import { selectUserData } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { nameOf } from '@/core/utils/text';
import type { MaintenanceRequestRecord } from '../records';
import { addMaintenanceComment } from '../state/requestActions';

type Props = {
  request: MaintenanceRequestRecord;
  /** The comment may be there before the answer is. */
  onSend: () => void;
};

/** Takes a comment on a request. What can't be sent stays in the field. */
export function CommentField({ request, onSend }: Props) {
  const dispatch = useAppDispatch();
  const user = useAppSelector(selectUserData);
  const draft = usePlaceOfNew(`repair request ${request.id}: comment`);
  const [text, setText, isMine] = useDraft(draft, '');

  const { submit, isSubmitting } = useSubmit(
    async () => {
      onSend();
      const author = nameOf(user?.user ?? {});
      await dispatch(addMaintenanceComment(request, text, author, draft));
    },
    { draft },
  );
  const isOff = !text.trim() || isSubmitting;

  return (
    <View style={styles.row}>
      <Input
        inputType="textarea"
        placeholder="Write comment..."
        value={text}
        onChangeText={setText}
        isDisabled={isSubmitting}
        containerStyle={styles.field}
        style={styles.text}
      />
      <Touchable
        testID="addComment"
        accessibilityLabel="Send comment"
        accessibilityState={{ disabled: isOff, busy: isSubmitting }}
        disabled={isOff}
        onPress={submit}
        style={styles.send}
      >
        {isSubmitting ? (
          <ActivityIndicator accessibilityLabel="Loading" color={COLOR_PRIMARY} />
        ) : (
          <PaperPlaneRightIcon size={24} weight="fill" color={isOff ? '#CDD0D4' : '#1890FF'} />
        )}
      </Touchable>
      <LeaveQuestion
        isUnsaved={isMine && text.trim() !== ''}
        isSending={isSubmitting}
        draft={draft}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  field: { flex: 1, marginTop: 0, marginBottom: 0 },
  // Three lines.
  text: { height: 72 },
  send: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
