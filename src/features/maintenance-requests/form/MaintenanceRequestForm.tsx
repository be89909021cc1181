import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { ProfileItem } from '@/components/forms/ProfileItem';
import { SwitchRow } from '@/components/forms/SwitchRow';
import { Text } from '@/components/Text';
import { COLOR_BLACK_500, COLOR_GREY_600 } from '@/components/theme/tokens';
import { selectBuildingFeedFlags } from '@/core/building/state';
import { selectUserData } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { getRequestBuilding, getRequestBuildings, isManagement } from '../data/buildings';
import { getOptions } from '../data/options';
import { textOf } from '../data/texts';
import type { MaintenanceRequestValues } from '../data/validation';
import { PhotoRow } from '@/components/forms/PhotoRow';
import type { MaintenanceChoices } from '../records';
import { MaintenanceTimeframeAvailability } from './MaintenanceTimeframeAvailability';
import { managementRowsOf, rowsOf, type Row, type ValueRow } from './rows';

type Props = {
  values: MaintenanceRequestValues;
  choices: MaintenanceChoices | null;
  /** The building is divided into phases. */
  hasPhases?: boolean;
  /** It has been sent: it can only be read, and what was left empty isn't there. */
  isSent?: boolean;
  isDisabled?: boolean;
  onChange?: (changes: Partial<MaintenanceRequestValues>) => void;
  openStep?: (row: ValueRow) => void;
};

/** All that a request says. */
export function MaintenanceRequestForm({
  values,
  choices,
  hasPhases = false,
  isSent = false,
  isDisabled = isSent,
  onChange,
  openStep,
}: Props) {
  const user = useAppSelector(selectUserData);
  const { maintenanceTimeframeAvailable } = useAppSelector(selectBuildingFeedFlags);
  const buildings = getRequestBuildings(user);
  const options = {
    ...getOptions(choices, values),
    buildingId: buildings.map(({ id, name }) => ({ value: id, label: name })),
  };

  const rows = rowsOf(choices, values, options);
  if (isManagement(user?.user.role)) {
    const hasSeveralBuildings = buildings.length > 1;
    const hasBuilding = Boolean(getRequestBuilding(user, values.buildingId));
    const given = { hasSeveralBuildings, hasBuilding, hasPhases };
    rows.unshift(...managementRowsOf(choices, values, given));
  }
  const hasPictureRow = rows.includes('photos') || rows.includes('image');
  if (isSent && !hasPictureRow) rows.push('photos');

  const renderRow = (row: Row) => {
    switch (row) {
      case 'permission':
        return (
          <SwitchRow
            label="Permission to Enter"
            isOn={values.enterPermission}
            isDisabled={isDisabled}
            onChange={(enterPermission) => onChange?.({ enterPermission })}
          />
        );
      case 'pets':
        return (
          <SwitchRow
            label="Pets"
            isOn={values.pets}
            isDisabled={isDisabled}
            onChange={(pets) => onChange?.({ pets })}
          />
        );
      case 'timeframe':
        return maintenanceTimeframeAvailable && !values.enterPermission ? (
          <MaintenanceTimeframeAvailability
            selectedOption={values.clientTimeframePreference}
            isDisabled={isDisabled}
            onChange={(clientTimeframePreference) => onChange?.({ clientTimeframePreference })}
          />
        ) : null;
      case 'photos':
      case 'image':
        return isSent && values.images.length === 0 ? null : (
          <View pointerEvents={isDisabled && !isSent ? 'none' : 'auto'} style={styles.pictures}>
            <Text size="body" style={styles.label}>
              {row === 'photos' ? 'Photos' : 'Image'}
            </Text>
            <PhotoRow
              value={values.images}
              maxImagesNumber={row === 'photos' ? 3 : 1}
              isDisabled={isSent}
              withImageGallery
              onInputChange={(images) => onChange?.({ images })}
            />
          </View>
        );
      default: {
        const text = textOf(row.field, values, options, isSent);
        // That nobody works on it yet is worth a row, too.
        const isAlwaysThere = row.field === 'simpleAssigneeUser';
        if (isSent ? !text && !isAlwaysThere : !row.isDue) return null;
        return (
          <ProfileItem
            name={row.label}
            value={text}
            isDisabled={isDisabled}
            onPress={openStep && (() => openStep(row))}
          />
        );
      }
    }
  };

  return rows.map((row) => (
    <Fragment key={typeof row === 'string' ? row : row.label}>{renderRow(row)}</Fragment>
  ));
}

const styles = StyleSheet.create({
  pictures: { paddingVertical: 12, borderBottomWidth: 1, borderBottomColor: COLOR_GREY_600 },
  label: { color: COLOR_BLACK_500 },
});
