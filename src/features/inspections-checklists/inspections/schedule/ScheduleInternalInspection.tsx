import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormPage } from '@/components/forms/FormPage';
import { SendButton } from '@/components/forms/SendButton';
import { LoadFailure } from '@/components/LoadFailure';
import { MultiChoiceList } from '@/components/pickers/MultiChoiceList';
import { Text } from '@/components/Text';
import { BORDER_COLOR, SPACE } from '@/components/theme/tokens';
import { showMessage } from '@/core/flashMessage';
import { usePlaceOfNew } from '@/core/forms/drafts';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { whenRefused } from '@/core/requests/failures';
import { useSubmit } from '@/core/requests/useSubmit';
import { useAppSelector } from '@/core/store';
import { useYardiPhases } from '@/features/maintenance-requests/data/useYardiPhases';
import type { InspectionTemplate } from '../../records';
import { selectInspections } from '../../state/inspections';
import { ChoiceField } from '../ChoiceField';
import type { CreationOption } from '../CreateInspectionModal';
import { SelectModal } from '../SelectModal';
import { firstOf } from '../texts';
import { createInspection } from './createInspection';
import {
  EMPTY_FORM,
  isCreateEnabled,
  NO_DAYS,
  NO_PLACE,
  scheduleFrequencyOptions,
  scheduleLocationOptions,
  templateLocationOptions,
  toRequest,
} from './formState';
import { RenderInputsComponent, type Choice } from './RenderInputsComponent';
import { useFormChoices } from './useFormChoices';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    ScheduleInternalInspection: { option: CreationOption; template: InspectionTemplate };
  }
}

/** A new inspection from a template: where, when and by whom. */
export function ScheduleInternalInspection({
  navigation,
  route: {
    params: { option, template },
  },
}: ScreenProps<'ScheduleInternalInspection'>) {
  const { phases, isLoading, error, reload } = useYardiPhases(template.buildingId || null);
  const [formState, setFormState] = useState(EMPTY_FORM);
  const [isCreated, setIsCreated] = useState(false);
  const [choice, setChoice] = useState<Choice | null>(null);
  const { choices, forgetSearch } = useFormChoices(
    template.buildingId,
    phases,
    formState,
    setFormState,
  );
  const request = choice && choices[choice];
  const closeChoice = () => {
    setChoice(null);
    forgetSearch();
  };

  const inspections = useAppSelector(selectInspections);
  const [known] = useState(() => inspections.map(({ id }) => id));
  const draft = usePlaceOfNew(`inspection from template ${template.id}`);
  const { submit, isSubmitting } = useSubmit(
    async () => {
      const request = toRequest(option, template, formState);
      await createInspection(draft, template, request, known).catch(
        whenRefused('Somethign went wrong during creation'),
      );
      setIsCreated(true);
      showMessage({ type: 'success', message: 'Creation went successfully' });
      if (navigation.isFocused()) navigation.popTo(SCREEN_NAMES.APP_INTERNAL_INSPECTIONS);
    },
    { draft },
  );

  const inputs = { phases, formState, setFormState, handleModalData: setChoice };
  return (
    <FormPage
      contentStyle={styles.content}
      footer={
        <SendButton
          form={{
            canSend: !isLoading && !isCreated && isCreateEnabled(option, formState, phases),
            isSubmitting,
            isUnsaved: !isCreated && formState !== EMPTY_FORM,
            handleSubmit: submit,
            draft,
          }}
        >
          Start Inspection
        </SendButton>
      }
    >
      <Text size="large" accessibilityRole="header" style={styles.heading}>
        Select Location
      </Text>
      {error !== '' && (
        <LoadFailure
          error="The phases of the building could not be loaded."
          onRetry={reload}
          style={styles.failure}
        />
      )}
      <MultiChoiceList
        data={option === 'template' ? templateLocationOptions : scheduleLocationOptions}
        onSelectCallback={([{ value }]) =>
          setFormState((now) => ({ ...now, location: { type: value, ...NO_PLACE } }))
        }
        renderChild={({ value }) => <RenderInputsComponent {...inputs} location={value} />}
      />
      {option === 'schedule' && (
        <View style={styles.part}>
          <Text size="large" accessibilityRole="header" style={styles.heading}>
            Set Frequency
          </Text>
          <MultiChoiceList
            data={scheduleFrequencyOptions}
            onSelectCallback={([{ value }]) =>
              setFormState((now) => ({ ...now, frequency: { type: value, ...NO_DAYS } }))
            }
            renderChild={({ value }) => <RenderInputsComponent {...inputs} location={value} />}
          />
        </View>
      )}
      <View style={styles.part}>
        <ChoiceField
          label="Assign to (optional)"
          icon="search"
          value={firstOf(formState.assignedTo)}
          placeholder="Search by staff name"
          disabled={!template.buildingId}
          onPress={() => setChoice('assign')}
        />
      </View>
      <SelectModal
        {...request}
        selectOption={(pick) => {
          closeChoice();
          request?.onSelectCallback(pick);
        }}
        onCloseModal={closeChoice}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  content: { gap: SPACE.medium, paddingTop: SPACE.large },
  heading: { fontWeight: '600' },
  failure: { flexGrow: 0, padding: 0 },
  part: {
    gap: SPACE.medium,
    paddingTop: SPACE.large,
    borderTopWidth: 1,
    borderTopColor: BORDER_COLOR,
  },
});
