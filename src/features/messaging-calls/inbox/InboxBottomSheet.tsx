import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { RadioSheet } from '@/components/pickers/RadioSheet';
import { getInboxValue } from '../data/teams';
import { Inbox } from './Inbox';
import type { Inboxes } from './useInboxes';

type Props = {
  isVisible: boolean;
  inboxes: Inboxes;
  /** The name of the inbox on show. */
  selectedInbox: string;
  /** Gets the name of the team whose conversations the inbox holds. */
  setSelectedInbox: (value: string) => void;
  onClose: () => void;
};

export function InboxBottomSheet(props: Props) {
  const { isVisible, inboxes, selectedInbox, setSelectedInbox, onClose } = props;
  const { names, numberOf, error, isLoading, reload } = inboxes;
  return (
    <RadioSheet
      title="Select Inbox"
      isVisible={isVisible}
      onClose={onClose}
      options={names}
      idOf={(name) => name}
      nameOf={(name) => name}
      renderOption={(name) => <Inbox inboxName={name} number={numberOf(name)} />}
      chosen={selectedInbox}
      onSave={(name) => {
        setSelectedInbox(getInboxValue(name));
        onClose();
      }}
      instead={
        error ? <LoadFailure error={error} onRetry={reload} /> : isLoading ? <Loading /> : null
      }
    />
  );
}
