import { XCircleIcon } from 'phosphor-react-native/src/icons/XCircle';
import { use, useState } from 'react';
import { StyleSheet } from 'react-native';
import { ConfirmationModal } from '@/components/dialogs/ConfirmationModal';
import { Modal } from '@/components/dialogs/Modal';
import { HoldContext } from '@/components/overlay/held';
import { COLOR_BLACK_500 } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { forgetDraft, useDraft } from '@/core/forms/drafts';
import { useSubmit } from '@/core/requests/useSubmit';
import { useReward } from '@/features/loyalty-rewards';
import { postSurveyResponse } from '../api';
import type { SurveyRecord } from '../records';
import { CommentView } from './CommentView';
import { FinalView, THANKS } from './FinalView';
import { needsComment, questionsOf, responseTo } from './questions';
import { QuestionStep } from './QuestionStep';

type Props = { data: SurveyRecord; onClose: () => void };

/** Asks the survey's questions one by one, and sends all answers at the end. */
export function SurveyWindow({ data: survey, ...props }: Props) {
  const questions = questionsOf(survey);
  const reward = useReward('survey:complete');
  const [step, setStep] = useState(0);
  const [answers, setAnswers] = useState(questions.map((): number[] => []));
  const draft = `survey ${survey.id} of ${survey.maintenanceId ?? survey.reservationId}: comment`;
  const [comment, setComment] = useDraft(draft, '');
  const [view, setView] = useState<'question' | 'comment' | 'end'>('question');
  const [isAsking, setIsAsking] = useState(false);
  const isUnsent = view !== 'end' && answers.some((one) => one.length > 0);

  const { submit, isSubmitting } = useSubmit(
    async (text: string) => {
      await postSurveyResponse(survey.id, responseTo(survey, answers, text));
      setView('end');
      reward.complete();
    },
    { done: THANKS, draft },
  );
  const onClose = () => {
    if (!isSubmitting) forgetDraft(draft);
    props.onClose();
  };

  const answer = (chosen: number[]) =>
    setAnswers((known) => known.map((one, index) => (index === step ? chosen : one)));

  const isLast = step === questions.length - 1;
  const goOn = () => {
    if (!isLast) setStep(step + 1);
    else if (needsComment(survey, answers)) setView('comment');
    else void submit('');
  };

  return (
    <Modal
      isVisible
      isBusy={isSubmitting}
      // Unlike the buttons, a tap beside it or a way back may be a slip.
      onBackdropPress={isUnsent ? () => setIsAsking(true) : onClose}
      swipeDirection={null}
      accessibilityLabel="Survey"
      contentContainerStyle={styles.card}
    >
      <Cross onPress={onClose} />
      {view === 'question' && (
        <QuestionStep
          key={step}
          survey={survey}
          question={questions[step]}
          answer={answers[step]}
          onAnswer={answer}
          isLast={isLast}
          onNext={goOn}
          onClose={onClose}
          isBusy={isSubmitting}
          reward={reward.isAvailableRewardPoints || null}
        />
      )}
      {view === 'comment' && (
        <CommentView
          value={comment}
          onChange={setComment}
          onSubmit={() => void submit(comment)}
          onSkip={() => void submit('')}
          isLoading={isSubmitting}
        />
      )}
      {view === 'end' && <FinalView />}
      <ConfirmationModal
        isVisible={isAsking}
        headerText="Not sent"
        contentText="Your answers aren't sent yet. Close the survey without them?"
        confirmButtonText="Close"
        cancelButtonText="Stay"
        onConfirm={onClose}
        onCancel={() => setIsAsking(false)}
      />
    </Modal>
  );
}

function Cross({ onPress }: { onPress: () => void }) {
  const isHeld = use(HoldContext) === 'held';
  return (
    <Touchable
      accessibilityLabel="Close survey"
      disabled={isHeld}
      onPress={onPress}
      style={[styles.cross, isHeld && styles.off]}
    >
      <XCircleIcon size={24} color={COLOR_BLACK_500} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { gap: 4 },
  cross: {
    alignSelf: 'flex-end',
    width: 44,
    height: 44,
    marginTop: -12,
    marginRight: -12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  off: { opacity: 0.3 },
});
