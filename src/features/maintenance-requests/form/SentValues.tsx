import { Fragment } from 'react';
import { ProfileItem } from '@/components/forms/ProfileItem';
import { textOf } from '../data/texts';
import type { MaintenanceRequestValues } from '../data/validation';
import type { MaintenanceChoices } from '../records';
import { Circumstance } from './Circumstance';
import { Pictures } from './Pictures';
import type { Row } from './rows';
import { useRows } from './useRows';

type Props = { values: MaintenanceRequestValues; choices: MaintenanceChoices | null };

/** What a request says that has been sent. What was left empty isn't there. */
export function SentValues({ values, choices }: Props) {
  const { rows, options } = useRows(values, choices);
  const hasPictureRow = rows.includes('photos') || rows.includes('image');
  const shown: Row[] = hasPictureRow ? rows : [...rows, 'photos'];

  const renderRow = (row: Row) => {
    if (row === 'photos' || row === 'image') {
      return values.images.length > 0 ? <Pictures row={row} images={values.images} /> : null;
    }
    if (typeof row === 'string') return <Circumstance row={row} values={values} isDisabled />;
    const text = textOf(row.field, values, options, true);
    // That nobody works on it yet is worth a row, too.
    const isShown = text || row.field === 'simpleAssigneeUser';
    return isShown ? <ProfileItem name={row.label} value={text} /> : null;
  };

  return shown.map((row) => (
    <Fragment key={typeof row === 'string' ? row : row.label}>{renderRow(row)}</Fragment>
  ));
}
