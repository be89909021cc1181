import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { EmptyNote } from '@/components/EmptyNote';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_BLACK_500, ROW_LINE, SPACE } from '@/components/theme/tokens';
import type { ScreenProps } from '@/core/navigation';
import { useRequest } from '@/core/requests/useRequest';
import { formatMoment } from '@/core/time/zones';
import { MaintenanceRequestImages } from '@/features/maintenance-requests';
import { getNotes } from '../api';
import type { MaintenanceNote } from '../records';
import { RequestMaintenanceNotesModal } from './RequestMaintenanceNotesModal';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    MAINTENANCE_REQUEST_NOTES: { maintenanceId: number };
  }
}

/** What the staff tells one another about a work order. */
export function RequestMaintenanceNotes({ route }: ScreenProps<'MAINTENANCE_REQUEST_NOTES'>) {
  const { maintenanceId } = route.params;
  const { data, error, reload } = useRequest(
    () => getNotes(maintenanceId),
    ['maintenance/notes', maintenanceId],
  );
  const [isWriting, setIsWriting] = useState(false);

  return (
    <View style={styles.page}>
      {!data ? (
        error ? (
          <LoadFailure error={error} onRetry={reload} />
        ) : (
          <Loading />
        )
      ) : (
        <ScrollView style={styles.page} contentContainerStyle={styles.content}>
          {data.data.length === 0 && <EmptyNote title="No notes found." />}
          {data.data.map((note) => (
            <Note key={note.id} {...note} />
          ))}
        </ScrollView>
      )}
      <ScrollViewFooter>
        <Button size="large" onPress={() => setIsWriting(true)}>
          Leave a note
        </Button>
      </ScrollViewFooter>
      <RequestMaintenanceNotesModal
        maintenanceId={maintenanceId}
        isVisible={isWriting}
        onClose={() => setIsWriting(false)}
      />
    </View>
  );
}

const Note = ({ note, photos, author, updatedAt }: MaintenanceNote) => (
  <View style={styles.note}>
    <View style={styles.head}>
      <Text size="large" style={styles.title}>
        Notes
      </Text>
      <Text size="caption" style={styles.small}>
        {formatMoment(updatedAt, 'MM/dd/yyyy hh:mm a')}
      </Text>
    </View>
    <Text>{note}</Text>
    {photos.length > 0 && <MaintenanceRequestImages value={photos} isDisabled />}
    <Text size="caption" style={styles.small}>
      Author: {author}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  content: { paddingHorizontal: SPACE.large },
  note: { gap: SPACE.small, paddingVertical: SPACE.large, ...ROW_LINE },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontWeight: '500' },
  small: { color: COLOR_BLACK_500 },
});
