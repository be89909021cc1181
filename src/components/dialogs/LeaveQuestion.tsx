import { useLeaveQuestion } from './useLeaveQuestion';

type Props = { isUnsaved: boolean; isSending?: boolean; draft?: string | null };

/** Asks before its screen is left. A form's `SendButton` has it. */
export const LeaveQuestion = ({ isUnsaved, isSending, draft }: Props) =>
  useLeaveQuestion(isUnsaved, isSending, draft).question;
