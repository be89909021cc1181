import { useLeaveQuestion } from './useLeaveQuestion';

type Props = { isUnsaved: boolean; isSending?: boolean };

/** Asks before its screen is left. A form's `SendButton` has it. */
export const LeaveQuestion = ({ isUnsaved, isSending }: Props) =>
  useLeaveQuestion(isUnsaved, isSending).question;
