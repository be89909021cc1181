import { PhoneIcon } from 'phosphor-react-native/src/icons/Phone';
import { StyleSheet } from 'react-native';
import { COLOR_BASE_WHITE } from '@/components/theme/tokens';
import { Touchable } from '@/components/Touchable';
import { useAppSelector } from '@/core/store';
import { selectConversationUser } from '../state';
import { useResidentCall } from './useResidentCall';

/** Calls the resident of the open chat. */
export function PhoneHeader() {
  const resident = useAppSelector(selectConversationUser)?.clientData;
  const { callResident, callOptions } = useResidentCall();
  return (
    <>
      <Touchable
        accessibilityLabel="Call the resident"
        style={styles.button}
        onPress={() => callResident(resident)}
      >
        <PhoneIcon size={22} weight="fill" color={COLOR_BASE_WHITE} />
      </Touchable>
      {callOptions}
    </>
  );
}

const styles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
