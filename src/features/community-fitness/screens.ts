/** The feature's screens, by the names in the shell's table. `null` is still to come. */
export const communityScreens = {
  Feed: null,
  PostForm: null,
  PostView: null,
  Groups: null,
  GroupPreview: null,
  GroupView: null,
  GroupPostView: null,
  GroupNewPost: null,
  GroupSettings: null,
  CommunityFeedList: null,
  FeedTabNavigator: null,
  FitnessHomePage: null,
  FitnessCategoryPage: null,
  FitnessWorkoutPage: null,
};
