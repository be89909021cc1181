import type { GroupPost, GroupRecord, FeedPost } from './records';

/**
 * What the screens that are still to come are given when they open. Each takes its line along into
 * its own file and makes it exact.
 */
declare module '@/core/navigation/params' {
  interface ScreenParams {
    PostForm: { post?: FeedPost; isMarketing: boolean; profile?: unknown; headerText?: string };
    PostView: { postId: number | string; headerText?: string };
    GroupPreview: { group: GroupRecord };
    GroupView: { groupId: number | string };
    GroupPostView: {
      post: Pick<GroupPost, 'id' | 'groupId'>;
      notificationId?: number | string;
    };
    GroupNewPost: { post?: GroupPost; groupId: number; role?: string; headerText?: string };
    GroupSettings: { group: GroupRecord };
    APP_FITNESS_CATEGORY: { categoryId: number; categoryName: string };
    APP_FITNESS_WORKOUT: { id: number | string };
  }
}
