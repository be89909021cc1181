import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Fab } from '@/components/Fab';
import { createTabs } from '@/components/tabs/createTabs';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useLooksByItself } from '@/core/requests/useLooksByItself';
import { CreateInspectionModal, type CreationOption } from './CreateInspectionModal';
import { CompletedInternalInspections, UpcomingInternalInspections } from './InspectionList';

const { Tabs, Tab } = createTabs<{ Open: undefined; Completed: undefined }>();

/** The inspections of the staff, and the way to a new one. */
export function InspectionsTabNavigator({ navigation }: ScreenProps<'InternalInspections'>) {
  const [isCreating, setIsCreating] = useState(false);
  useLooksByItself('inspections', 5);
  const create = (option: CreationOption) => {
    setIsCreating(false);
    navigation.navigate(SCREEN_NAMES.APP_SELECT_TEMP_INTERNAL_INSPECTION, { option });
  };

  return (
    <View style={styles.page}>
      <Tabs isLazy>
        <Tab name="Open" component={UpcomingInternalInspections} />
        <Tab name="Completed" component={CompletedInternalInspections} />
      </Tabs>
      <Fab icon="plus" text="INSPECTION" styles={styles.fab} onPress={() => setIsCreating(true)} />
      <CreateInspectionModal
        isModalOpen={isCreating}
        onCloseModal={() => setIsCreating(false)}
        selectOption={create}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, fab: { marginBottom: 20 } });
