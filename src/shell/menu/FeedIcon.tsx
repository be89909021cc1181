import type { ReactNode } from 'react';
import { View } from 'react-native';
import { sideMenuStyles } from '@/components/sideMenuStyles';
import { useAppSelector } from '@/core/store';
import { areThereNewPosts } from '@/features/community-fitness/state/feed';

/** The feed's icon, with a dot while there are new posts. */
export const FeedIcon = ({ children }: { children: ReactNode }) => {
  const hasNews = useAppSelector(areThereNewPosts);
  return (
    <View>
      {children}
      {hasNews && <View testID="notificationDot" style={sideMenuStyles.notificationDot} />}
    </View>
  );
};
