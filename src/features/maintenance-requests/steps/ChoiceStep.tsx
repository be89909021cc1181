import { useState } from 'react';
import { Button } from '@/components/Button';
import { EmptyNote } from '@/components/EmptyNote';
import { GuestContentContainer } from '@/components/forms/GuestContentContainer';
import { OptionRow } from '@/components/lists/OptionRow';
import { CheckItem } from '@/components/pickers/CheckItem';
import type { Rule } from '@/core/forms/schema';
import { getOptions, isChosen, type Option } from '../data/options';
import type { MaintenanceRequestValues } from '../data/validation';
import type { StepProps } from './step';

type Values = MaintenanceRequestValues;

type Props<Field extends keyof Values> = StepProps & {
  field: Field;
  /** What "Done" waits for. */
  rules: Rule<Values[Field], Values>[];
  /** Drawn as buildings and phases are. Other lists come from `getOptions`. */
  places?: Option[];
  /** What a choice changes. Whatever is chosen from a list that follows it begins anew. */
  choose?: (option: Option, values: Values) => Partial<Values>;
  /** In the button's test id. */
  name?: string;
};

/** A step of the request form that offers a short list. The form gets the choice with "Done". */
export function ChoiceStep<Field extends keyof Values>({
  params: { maintenanceRequest, choices, onGoBack },
  goBack,
  field,
  rules,
  places,
  choose = ({ value }) => ({ [field]: value }),
  name = field,
}: Props<Field>) {
  const [changes, setChanges] = useState<Partial<Values>>({});
  const values = { ...maintenanceRequest, ...changes };
  const options = places ?? getOptions(choices, maintenanceRequest)[field] ?? [];

  const finish = () => {
    onGoBack(changes);
    goBack();
  };

  return (
    <GuestContentContainer
      content={
        options.length === 0 ? (
          <EmptyNote title="There is nothing to choose here" />
        ) : (
          options.map((option) => {
            const isOn = isChosen(option, values[field]);
            const pick = () => setChanges(choose(option, values));
            return places ? (
              <OptionRow
                kind="radio"
                key={option.value}
                text={option.label}
                isChosen={isOn}
                onPress={pick}
              />
            ) : (
              <CheckItem key={option.value} value={option.label} checked={isOn} onPress={pick} />
            );
          })
        )
      }
      footer={
        <Button
          size="large"
          testID={`DoneButton-${name}`}
          disabled={rules.some((rule) => rule(values[field], values))}
          onPress={finish}
        >
          Done
        </Button>
      }
    />
  );
}
