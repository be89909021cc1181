export type Person = { firstName: string; lastName: string; avatar?: string | null };

/** Who wrote or liked something in the feed; the e-mail tells people apart. */
export type FeedAuthor = Person & { userEmail: string };

export type PostComment = { id: number; author: FeedAuthor; message: string; createdAt: number };

export type FeedPost = {
  id: number;
  author: FeedAuthor;
  /** In milliseconds since 1970, as are all times here. */
  createdAt: number;
  title: string;
  message: string;
  images?: string[];
  comments?: PostComment[];
  likes?: FeedAuthor[];
  price?: number | string | null;
  /** A marketplace listing, and not a social post. */
  isMarketing: boolean;
};

type GroupAuthor = Person & { email: string };
export type GroupLike = { author: GroupAuthor };

export type GroupPostComment = {
  id: number;
  author: GroupAuthor;
  message: string;
  images?: string[];
  likes?: GroupLike[];
  createdAt: number;
};

export type GroupPost = {
  id: number;
  /** Null for an announcement of the building, which belongs to no group. */
  groupId: number | null;
  author: GroupAuthor & { role?: string };
  title: string;
  message: string;
  images?: string[];
  /** False while the post waits for review. */
  approved?: boolean;
  isWelcomePost?: boolean;
  createdAt: number;
  likes?: GroupLike[];
  comments?: GroupPostComment[];
};

export type GroupNotifications = { push: boolean; email: boolean };

export type GroupRecord = {
  id: number;
  name: string;
  image?: string | null;
  description?: string | null;
  buildingId: number;
  joined: boolean;
  notification: GroupNotifications;
  members: { count: number; avatars: string[] };
  hideResidentsAvatar?: boolean;
  /** Added by the app as posts are loaded. */
  posts?: GroupPost[];
};

/** Holds a post that was opened before its group was loaded. Lists of groups leave it out. */
export type PlaceholderGroup = {
  id: number | null;
  name?: undefined;
  posts: GroupPost[];
};

/** A class: a video to follow at home. */
export type FitnessVideoRecord = {
  id: number | string;
  name: string;
  instructor: string;
  /** In seconds. */
  duration: number;
  difficulty: string;
  focus: string;
  /** "Mat, Block" */
  equipment?: string | null;
  description: string;
  /** Of both lists, the last one counts. */
  thumbnails?: { link: string }[] | null;
  files?: { link: string }[] | null;
};

export type FitnessCategoryRecord = {
  id: number;
  name: string;
  items?: FitnessVideoRecord[] | null;
};

declare module '@/core/requests/records' {
  interface Records {
    feed: true;
    groups: true;
    'groups/posts': true;
    fitness: true;
    'fitness/category': true;
    'fitness/class': true;
  }
}
