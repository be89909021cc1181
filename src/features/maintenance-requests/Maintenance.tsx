import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { InfoModal } from '@/components/dialogs/InfoModal';
import { ScrollViewFooter } from '@/components/forms/ScrollViewFooter';
import { LongList } from '@/components/lists/LongList';
import { LoadFailure } from '@/components/LoadFailure';
import { Loading } from '@/components/Loading';
import { Text } from '@/components/Text';
import { COLOR_BASE_WHITE, COLOR_BLACK_500 } from '@/components/theme/tokens';
import { SCREEN_NAMES, type ScreenProps } from '@/core/navigation';
import { useBackgroundLoad } from '@/core/requests/useBackgroundLoad';
import { useRequest } from '@/core/requests/useRequest';
import { loadUser } from '@/core/session/loadUser';
import { selectUniqUserId, selectUserData, selectUserRole } from '@/core/session/state';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { RewardPoints, useAvailableRewardPoints } from '@/features/loyalty-rewards';
import { useRequestChat } from '@/features/messaging-calls/data/useRequestChat';
import { MaintenanceRequestCard } from './cards/MaintenanceRequestCard';
import { hasSalesforceRequests } from './data/buildings';
import { getClosedText } from './data/constants';
import { useCategoryName } from './data/useCategoryName';
import { EmergencyPhone } from './EmergencyPhone';
import type { MaintenanceRequestRecord } from './records';
import { selectMaintenanceRequests } from './state/maintenanceRequests';
import { getMaintenanceRequests } from './state/requestActions';

const timeOf = ({ createdAt }: MaintenanceRequestRecord) => new Date(createdAt ?? 0).getTime();

/** The resident's own requests. */
export function Maintenance({ navigation }: ScreenProps<'Maintenance'>) {
  const dispatch = useAppDispatch();
  const user = useAppSelector(selectUserData);
  const role = useAppSelector(selectUserRole);
  const accountId = useAppSelector(selectUniqUserId);
  const requests = useAppSelector(selectMaintenanceRequests);
  const { isAvailableRewardPoints: reward } = useAvailableRewardPoints('maintenance:request');
  const nameOfCategory = useCategoryName();
  const { openRequestChat, isOpening } = useRequestChat();
  const [chatId, setChatId] = useState(0);
  const [closedText, setClosedText] = useState('');

  const withSalesforce = hasSalesforceRequests(user);
  const { error, isLoading, reload } = useRequest(
    () => dispatch(getMaintenanceRequests(withSalesforce)),
    withSalesforce,
  );
  // The record tells which system the requests go to.
  useBackgroundLoad({
    key: role === 'Client' ? role : null,
    load: () => dispatch(loadUser('Client')),
    onAnswer: () => {},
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
    if (accountId === null) return;
    setChatId(id);
    openRequestChat(id, accountId);
  };

  const isEmpty = requests.length === 0;
  const newestFirst = [...requests].sort((one, other) => timeOf(other) - timeOf(one));

  return (
    <View testID="Maintenance" style={styles.page}>
      <LongList
        data={newestFirst}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item, index }) => (
          <MaintenanceRequestCard
            maintenanceRequest={{ ...item, category: nameOfCategory(item.category) }}
            isLast={index === requests.length - 1}
            onPress={() => open(item)}
            navigateToChat={openChat}
            maintenanceRequestInteractionLoading={isOpening ? chatId : null}
          />
        )}
        ListHeaderComponent={
          <View style={styles.head}>
            {isLoading && isEmpty && <Loading style={styles.notice} />}
            {error !== '' && <LoadFailure error={error} onRetry={reload} style={styles.notice} />}
            <EmergencyPhone />
            {!isLoading && !error && isEmpty && (
              <Text size="large" style={styles.empty}>
                If you have a request for service, please submit your request by clicking “Start New
                Request” below and submitting the form. Your request will be sent to the property
                management team.
              </Text>
            )}
            {reward && <RewardPoints {...reward.activity} extended touchable={false} />}
          </View>
        }
        onRefresh={reload}
        refreshing={isLoading && !isEmpty}
        style={styles.list}
        contentContainerStyle={styles.content}
      />
      <ScrollViewFooter>
        <Button
          size="large"
          onPress={() =>
            navigation.push(SCREEN_NAMES.APP_REQUEST_MAINTENANCE, {
              viewMode: 'default',
              onGoBack: reload,
            })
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
  content: { gap: 12, padding: 15 },
  head: { gap: 12 },
  notice: { flexGrow: 0 },
  empty: { padding: 24, color: COLOR_BLACK_500, textAlign: 'center' },
});
