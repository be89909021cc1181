import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { InfoModal } from '@/components/dialogs/InfoModal';
import { EmptyNote } from '@/components/EmptyNote';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { PagedList } from '@/components/lists/PagedList';
import { COLOR_BASE_WHITE, SPACE } from '@/components/theme/tokens';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useBackgroundLoad } from '@/core/requests/useBackgroundLoad';
import { useStoredList } from '@/core/requests/useStoredList';
import { loadUser } from '@/core/session/loadUser';
import { selectUniqUserId, selectUserData, selectUserRole } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { RewardPoints, useAvailableRewardPoints } from '@/features/loyalty-rewards';
import { useRequestChat } from '@/features/messaging-calls/data/useRequestChat';
import { MaintenanceRequestCard } from './cards/MaintenanceRequestCard';
import { hasSalesforceRequests } from './data/buildings';
import { getClosedText } from './data/constants';
import { newestFirst } from './data/newestFirst';
import { EmergencyPhone } from './EmergencyPhone';
import type { MaintenanceRequestRecord } from './records';
import { selectMaintenanceRequests } from './state/maintenanceRequests';
import { getMaintenanceRequests } from './state/requestActions';

const NO_REQUESTS =
  'If you have a request for service, please submit your request by clicking “Start New Request” ' +
  'below and submitting the form. Your request will be sent to the property management team.';

/** The resident's own requests. */
export function Maintenance({ navigation }: ScreenProps<'Maintenance'>) {
  const dispatch = useAppDispatch();
  const user = useAppSelector(selectUserData);
  const role = useAppSelector(selectUserRole);
  const accountId = useAppSelector(selectUniqUserId);
  const { isAvailableRewardPoints: reward } = useAvailableRewardPoints('maintenance:request');
  const { openRequestChat, openingId } = useRequestChat();
  const [closedText, setClosedText] = useState('');

  const withSalesforce = hasSalesforceRequests(user);
  const list = useStoredList(
    selectMaintenanceRequests,
    () => getMaintenanceRequests(withSalesforce),
    ['maintenance', 'own', withSalesforce],
  );
  const requests = list.items;
  // The record tells which system the requests go to.
  useBackgroundLoad({
    key: role === 'Client' ? role : null,
    load: () => dispatch(loadUser('Client')),
  });

  const open = (maintenanceRequest: MaintenanceRequestRecord) => {
    const text = getClosedText(maintenanceRequest.status);
    if (text) return setClosedText(text);
    navigation.push(SCREEN_NAMES.APP_REQUEST_MAINTENANCE, {
      viewMode: 'default',
      maintenanceRequest,
    });
  };
  const openChat = ({ id }: MaintenanceRequestRecord) => {
    if (accountId !== null) void openRequestChat(id, accountId);
  };

  const points = reward && <RewardPoints {...reward.activity} extended touchable={false} />;
  return (
    <View testID="Maintenance" style={styles.page}>
      <PagedList
        list={list}
        items={newestFirst(requests)}
        renderItem={(request, index) => (
          <MaintenanceRequestCard
            maintenanceRequest={request}
            isLast={index === requests.length - 1}
            onPress={() => open(request)}
            navigateToChat={openChat}
            maintenanceRequestInteractionLoading={openingId}
          />
        )}
        ListHeaderComponent={
          <View style={styles.head}>
            <EmergencyPhone />
            {requests.length > 0 && points}
          </View>
        }
        empty={
          <>
            <EmptyNote title={NO_REQUESTS} />
            {points}
          </>
        }
        style={styles.list}
        contentContainerStyle={styles.content}
      />
      <ScrollViewFooter>
        <Button
          size="large"
          onPress={() =>
            navigation.push(SCREEN_NAMES.APP_REQUEST_MAINTENANCE, { viewMode: 'default' })
          }
        >
          Start New Request
        </Button>
      </ScrollViewFooter>
      <InfoModal
        isVisible={closedText !== ''}
        bodyText={closedText}
        onPress={() => setClosedText('')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLOR_BASE_WHITE },
  list: { flex: 1 },
  content: { gap: SPACE.medium, padding: 15 },
  head: { gap: SPACE.medium },
});
