import { Fragment } from 'react';
import { ProfileItem } from '@/components/forms/ProfileItem';
import { textOf } from '../data/texts';
import type { MaintenanceRequestValues } from '../data/validation';
import type { MaintenanceChoices } from '../records';
import { Circumstance } from './Circumstance';
import { Pictures } from './Pictures';
import type { Row, ValueRow } from './rows';
import { useRows } from './useRows';

type Props = {
  values: MaintenanceRequestValues;
  choices: MaintenanceChoices | null;
  /** The building is divided into phases. */
  hasPhases: boolean;
  isDisabled: boolean;
  onChange: (changes: Partial<MaintenanceRequestValues>) => void;
  openStep: (row: ValueRow) => void;
};

/** All that a new request says. */
export function MaintenanceRequestForm({ values, choices, hasPhases, openStep, ...state }: Props) {
  const { isDisabled, onChange } = state;
  const { rows, options } = useRows(values, choices, hasPhases);

  const renderRow = (row: Row) => {
    if (row === 'photos' || row === 'image') {
      const change = (images: Props['values']['images']) => onChange({ images });
      return (
        <Pictures row={row} images={values.images} isDisabled={isDisabled} onChange={change} />
      );
    }
    if (typeof row === 'string') return <Circumstance row={row} values={values} {...state} />;
    return row.isDue ? (
      <ProfileItem
        name={row.label}
        value={textOf(row.field, values, options)}
        isDisabled={isDisabled}
        onPress={() => openStep(row)}
      />
    ) : null;
  };

  return rows.map((row) => (
    <Fragment key={typeof row === 'string' ? row : row.label}>{renderRow(row)}</Fragment>
  ));
}
