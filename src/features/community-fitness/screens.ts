import { page } from '@/components/lazyComponent';

/** The feature's screens, by the names in the shell's table. */
export const communityScreens = {
  // The feed and its marketplace
  FeedTabNavigator: page(() => import('./feed/FeedTabNavigator'), 'FeedTabNavigator'),
  Feed: page(() => import('./feed/Feed'), 'Feed'),
  PostForm: page(() => import('./feed/PostForm'), 'PostForm'),
  PostView: page(() => import('./feed/PostView'), 'PostView'),

  // Groups, called clubs in some buildings
  Groups: page(() => import('./groups/Groups'), 'Groups'),
  GroupPreview: page(() => import('./groups/GroupPreview'), 'GroupPreview'),
  GroupView: page(() => import('./groups/GroupView'), 'GroupView'),
  GroupPostView: page(() => import('./groups/GroupPostView'), 'GroupPostView'),
  GroupNewPost: page(() => import('./groups/GroupNewPost'), 'GroupNewPost'),
  GroupSettings: page(() => import('./groups/GroupSettings'), 'GroupSettings'),
  CommunityFeedList: page(() => import('./manager/CommunityFeedList'), 'CommunityFeedList'),

  // Classes
  FitnessHomePage: page(() => import('./fitness/FitnessHomePage'), 'FitnessHomePage'),
  FitnessCategoryPage: page(() => import('./fitness/FitnessCategoryPage'), 'FitnessCategoryPage'),
  FitnessWorkoutPage: page(() => import('./fitness/FitnessWorkoutPage'), 'FitnessWorkoutPage'),
};
