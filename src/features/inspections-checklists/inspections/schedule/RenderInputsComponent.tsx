import { StyleSheet, View } from 'react-native';
import { Input } from '@/components/forms/Input';
import { Text } from '@/components/Text';
import { SPACE } from '@/components/theme/tokens';
import type { InspectionLocationType } from '../../records';
import { ChoiceField } from '../ChoiceField';
import { firstOf, writtenDay } from '../texts';
import { repeatEvery, type FormState } from './formState';

/** What is chosen in a sheet. */
export type Choice = 'phase' | 'unit' | 'unitTypes' | 'assign' | 'repeat' | 'startDate' | 'endDate';

type Props = {
  /** The option that these belong to. */
  location: InspectionLocationType | 'one-time' | 'recurring';
  phases: string[];
  formState: FormState;
  setFormState: (change: (now: FormState) => FormState) => void;
  handleModalData: (kind: Choice) => void;
};

const PLACES: Partial<Record<Props['location'], string>> = {
  'common-area': 'Enter Common Area Name',
  other: 'Enter Location Name',
};

/** What has to be told about a chosen option stands below it. */
export function RenderInputsComponent(props: Props) {
  const { location, phases, formState, setFormState, handleModalData } = props;
  const { name, phase } = formState.location;
  const { repeat, startDate, endDate } = formState.frequency;
  const dayField = (kind: 'startDate' | 'endDate', label?: string) => {
    const day = kind === 'startDate' ? startDate : endDate;
    return (
      <ChoiceField
        label={label}
        icon="calendar"
        value={day ? writtenDay(day) : ''}
        placeholder="MM/DD/YYYY"
        onPress={() => handleModalData(kind)}
      />
    );
  };

  if (location === 'one-time') return <View style={styles.inputs}>{dayField('startDate')}</View>;
  if (location === 'recurring') {
    return (
      <View style={styles.inputs}>
        <ChoiceField
          label="Repeat every"
          icon="caret"
          value={repeatEvery.find(({ value }) => value === repeat)?.label ?? ''}
          placeholder="-"
          onPress={() => handleModalData('repeat')}
        />
        {dayField('startDate', 'Start Date')}
        {dayField('endDate', 'End Date (optional)')}
        {repeat && startDate && !endDate ? <Text>A repetition needs an end date.</Text> : null}
      </View>
    );
  }
  if (location === 'unit-types') {
    return (
      <View style={styles.inputs}>
        <ChoiceField
          icon="caret"
          value={Array.isArray(name) ? firstOf(name) : ''}
          placeholder="Select unit types"
          onPress={() => handleModalData('unitTypes')}
        />
      </View>
    );
  }
  const text = typeof name === 'string' ? name : '';
  return (
    <View style={styles.inputs}>
      {phases.length > 0 && (
        <ChoiceField
          icon="caret"
          value={phase ?? ''}
          placeholder="Select Phase"
          onPress={() => handleModalData('phase')}
        />
      )}
      {location === 'unit' ? (
        <ChoiceField
          icon="search"
          value={text}
          placeholder="Select unit"
          onPress={() => handleModalData('unit')}
        />
      ) : (
        <Input
          accessibilityLabel={PLACES[location]}
          placeholder={PLACES[location]}
          maxLength={50}
          value={text}
          onChangeText={(typed) =>
            setFormState((now) => ({ ...now, location: { ...now.location, name: typed } }))
          }
          containerStyle={styles.field}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  inputs: { gap: SPACE.medium, marginBottom: SPACE.large },
  field: { marginTop: 0, marginBottom: 0 },
});
