import { NewspaperIcon } from 'phosphor-react-native/src/icons/Newspaper';
import { View } from 'react-native';
import { sideMenuStyles } from '@/components/sideMenuStyles';
import { COLOR_BLACK_800 } from '@/components/theme/tokens';
import { useAppSelector } from '@/core/store';
import { areThereNewPosts } from '@/features/community-fitness/state/feed';

/** With a dot while there are new posts. */
export const FeedIcon = () => {
  const hasNews = useAppSelector(areThereNewPosts);
  return (
    <View>
      <NewspaperIcon size={24} color={COLOR_BLACK_800} />
      {hasNews && <View testID="notificationDot" style={sideMenuStyles.notificationDot} />}
    </View>
  );
};
