import { RefreshControl } from 'react-native';

export type Refresh = { onRefresh: () => void; isRefreshing: boolean };

/** For the phone's scroll views, which can be pulled by themselves. */
export const refreshControl = ({ onRefresh, isRefreshing }: Refresh) => (
  <RefreshControl refreshing={isRefreshing} onRefresh={onRefresh} />
);

/** Only a browser's content needs something that pulls it. */
export const Pull = (_: Refresh) => null;
