import { CircleIcon } from 'phosphor-react-native/src/icons/Circle';
import { RadioButtonIcon } from 'phosphor-react-native/src/icons/RadioButton';
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { Button } from '@/components/Button';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { COLOR_BLACK_800, COLOR_BLUE_500, COLOR_GREY_500 } from '@/components/theme/tokens';
import { BottomSheet } from '../BottomSheet';
import { getInboxValue } from '../data/teams';
import { Inbox } from './Inbox';
import type { Inboxes } from './useInboxes';

type ChoiceProps = {
  inboxes: Inboxes;
  /** The name of the inbox on show. */
  selectedInbox: string;
  /** Gets the name of the team whose conversations the inbox holds. */
  setSelectedInbox: (value: string) => void;
  onClose: () => void;
};

export const InboxBottomSheet = ({ isVisible, ...rest }: ChoiceProps & { isVisible: boolean }) => (
  <BottomSheet
    isVisible={isVisible}
    onClose={rest.onClose}
    title="Select Inbox"
    share={0.55}
    hasScrollableContent
  >
    <Choice {...rest} />
  </BottomSheet>
);

/** Counts once it is saved; the next opening begins with the inbox on show. */
function Choice({ inboxes, selectedInbox, setSelectedInbox, onClose }: ChoiceProps) {
  const { names, numberOf, error, isLoading, reload } = inboxes;
  const [pending, setPending] = useState(selectedInbox);
  const save = () => {
    setSelectedInbox(getInboxValue(pending));
    onClose();
  };

  if (error) return <LoadFailure error={error} onRetry={reload} />;
  if (isLoading) return <Loading />;
  return (
    <>
      <ScrollView role="radiogroup" style={styles.list}>
        {names.map((name) => {
          const isChosen = name === pending;
          const Mark = isChosen ? RadioButtonIcon : CircleIcon;
          return (
            <Pressable
              key={name}
              accessibilityRole="radio"
              aria-checked={isChosen}
              onPress={() => setPending(name)}
              style={styles.row}
            >
              <Inbox inboxName={name} number={numberOf(name)} />
              <Mark
                size={24}
                weight={isChosen ? 'fill' : 'regular'}
                color={isChosen ? COLOR_BLUE_500 : COLOR_BLACK_800}
              />
            </Pressable>
          );
        })}
      </ScrollView>
      <Button size="large" style={styles.save} onPress={save}>
        Save
      </Button>
    </>
  );
}

const styles = StyleSheet.create({
  list: { flexShrink: 1, flexGrow: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 60,
    borderBottomWidth: 1,
    borderBottomColor: COLOR_GREY_500,
  },
  save: { marginTop: 12 },
});
