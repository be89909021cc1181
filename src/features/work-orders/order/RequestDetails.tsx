import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '@/components/ScrollView';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_BLACK_500, ROW_LINE, SPACE } from '@/components/theme/tokens';
import type { ScreenProps } from '@/core/navigation';
import { selectUserData } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { formatInZone } from '@/core/time/zones';
import { MaintenanceRequestImages } from '@/features/maintenance-requests';
import { getMaintenanceIntegration } from '@/features/maintenance-requests/data/buildings';
import {
  getPriorityText,
  getTimeframeLabel,
  MaintenanceRequestLocationType,
} from '@/features/maintenance-requests/data/constants';
import { idOf } from '@/features/maintenance-requests/data/references';
import { useNamedRequest } from '@/features/maintenance-requests/data/useNamedRequest';
import { NO_PROBLEMS, picturesOf } from '@/features/maintenance-requests/data/values';
import type {
  MaintenancePicture,
  MaintenanceRequestRecord,
} from '@/features/maintenance-requests/records';
import { useBuildingZone } from './useBuildingZone';
import { WorkOrderPage } from './WorkOrderPage';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    REQUEST_DETAILS: { maintenanceId: number | string };
  }
}

const yesOrNo = (flag?: boolean) => (flag ? 'Yes' : 'No');

/** All that a work order says, to read. */
export const RequestDetails = ({ route }: ScreenProps<'REQUEST_DETAILS'>) => (
  <WorkOrderPage id={route.params.maintenanceId}>
    {(order) => <Details request={order} />}
  </WorkOrderPage>
);

function Details({ request: stored }: { request: MaintenanceRequestRecord }) {
  const request = useNamedRequest(stored);
  const { location, description, createdAt, priority } = request;
  // Another system keeps the resident's flat in that field.
  const isInCommonArea = request.locationType === MaintenanceRequestLocationType.commonArea;
  const zone = useBuildingZone(request);
  const user = useAppSelector(selectUserData);
  // Where nobody is asked for them, a "No" would be believed.
  const asksForPets =
    request.pets != null && getMaintenanceIntegration(user, idOf(request.buildingId)) !== 'resman';

  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      {createdAt ? (
        <View style={styles.created}>
          <Text size="caption" style={styles.value}>
            Created on {formatInZone(createdAt, 'MM/dd/yyyy hh:mm a z', zone)}
          </Text>
        </View>
      ) : null}
      <Beside label="Category">{request.category}</Beside>
      <Beside label="Location">{request.unit}</Beside>
      <Beside label="Subcategory">{request.subcategory}</Beside>
      <Beside label="Problem">{request.problem === NO_PROBLEMS ? '' : request.problem}</Beside>
      <Beside label="Issue">{request.issue}</Beside>
      <Beside label="Issue location">{request.maintenanceIssueLocation}</Beside>
      <Beside label="Phase">{request.yardiPropertyId}</Beside>
      {Array.isArray(location) ? (
        <Below label="Areas">{location.join(', ')}</Below>
      ) : (
        <Beside label="Location">{location}</Beside>
      )}
      <Below label="Short description">
        {request.shortDescription || request.briefDescription}
      </Below>
      {/* The one row that is there without a value, too. */}
      <Below label="Description">{description || ' '}</Below>
      <Photos label="Photos" pictures={picturesOf(request)} />
      <Photos label="Photos before repair" pictures={request.beforeRepairPhotos} />
      <Photos label="Job summary photos" pictures={request.jobSummaryPhotos} />
      <Below label="Job Summary Message">{request.jobSummaryMessage}</Below>
      <Below label="Cancellation Reason">{request.cancellationReason}</Below>
      <Beside label="Priority">{priority && getPriorityText(priority)}</Beside>
      <Beside label="Pets">{request.pets || asksForPets ? yesOrNo(request.pets) : ''}</Beside>
      <Beside label="Permission to Enter">{yesOrNo(request.enterPermission)}</Beside>
      <Below label="Preffered Entry Timeframe">
        {getTimeframeLabel(request.clientTimeframePreference)}
      </Below>
      <Below label="Best time">{request.bestTimesToPerform}</Below>
      <Below label="Entry note">{request.entryNote}</Below>
      <Beside label="Tested positive for Covid">{request.covid}</Beside>
      <Beside label="Fever or flu-like symptoms">{request.flu}</Beside>
      <Beside label="Common area">{isInCommonArea ? request.commonArea : ''}</Beside>
    </ScrollView>
  );
}

type RowProps = { label: string; children?: string };

/** A row without a value isn't there. */
const Beside = ({ label, children }: RowProps) =>
  children ? (
    <View style={styles.beside}>
      <Label>{label}</Label>
      <Text size="body" style={[styles.value, styles.end]}>
        {children}
      </Text>
    </View>
  ) : null;

const Below = ({ label, children }: RowProps) =>
  children ? (
    <View style={styles.below}>
      <Label>{label}</Label>
      <Text size="body" style={styles.value}>
        {children}
      </Text>
    </View>
  ) : null;

type PhotosProps = { label: string; pictures?: MaintenancePicture[] | null };

const Photos = ({ label, pictures }: PhotosProps) =>
  pictures?.length ? (
    <View style={styles.below}>
      <Label>{label}</Label>
      <MaintenanceRequestImages value={pictures} isDisabled withImageGallery />
    </View>
  ) : null;

const Label = ({ children }: { children: ReactNode }) => (
  <Text size="large" style={styles.label}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  content: { gap: SPACE.large, padding: SPACE.large },
  created: { paddingBottom: SPACE.medium, ...ROW_LINE },
  beside: { flexDirection: 'row', justifyContent: 'space-between', gap: SPACE.large },
  below: { gap: SPACE.tiny },
  label: { fontWeight: '500' },
  value: { color: COLOR_BLACK_500 },
  end: { flexShrink: 1, textAlign: 'right' },
});
