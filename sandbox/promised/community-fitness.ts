/*
 * Tells which fields of posts, groups and fitness classes an answer may keep. The shapes nest from
 * the smallest record upwards, and the table at the end ties them to calls, so a change to one
 * shape reaches each call and each outer shape that uses it.
 */
import type { Promised, Shape } from './promised.ts';

const WRITER = 'userEmail firstName lastName avatar';
const COMMENT: Shape = ['id message createdAt', { author: WRITER }];
const POST: Shape = [
  'id createdAt title message images price isMarketing',
  { author: WRITER, comments: COMMENT, likes: WRITER },
];

/**
 * The person sits one level deeper here than in the likes of a plain post, which are people
 * themselves.
 */
const LIKE: Shape = ['', { author: 'email firstName lastName avatar' }];
const GROUP_COMMENT: Shape = [
  'id message images createdAt',
  { author: 'email firstName lastName avatar', likes: LIKE },
];
const GROUP: Shape = [
  'id name image description buildingId joined hideResidentsAvatar',
  { notification: 'push email', members: 'count avatars' },
];
/**
 * Comments and likes come as lists, and each entry is cut by the shape given here. A group that is
 * a bare id passes through unchanged.
 */
const GROUP_POST: Shape = [
  'id title message images approved isWelcomePost createdAt',
  {
    // An id or, in the answers for one post, the whole group.
    groupId: GROUP,
    author: 'email firstName lastName avatar role',
    likes: LIKE,
    comments: GROUP_COMMENT,
  },
];

const CLASS: Shape = [
  'id name instructor duration difficulty focus equipment description',
  { thumbnails: 'link', files: 'link' },
];

/**
 * The first pattern that fits wins, so the fixed "categories" must stay above "GET /fitness/:id".
 * Below it, that call would get the shape of a class, and the items would be lost.
 */
export const communityFitness: Promised = {
  'GET /post': POST,
  'POST /post': POST,
  'PUT /post/:id': POST,
  'POST /post/:id/comment': COMMENT,
  'PUT /post/:id/comment/:commentId': COMMENT,

  'GET /group/building/:buildingId': GROUP,
  'POST /group/:id/join': GROUP,
  'POST /group/:id/leave': GROUP,
  'GET /group/building/:buildingId/post': GROUP_POST,
  'GET /group/:id/post': GROUP_POST,
  'POST /group/:id/post': GROUP_POST,
  'POST /group/post': GROUP_POST,
  'GET /group/:id/post/:postId': GROUP_POST,
  'PUT /group/:id/post/:postId': GROUP_POST,
  'POST /group/:id/post/:postId/approve': GROUP_POST,
  'POST /group/:id/post/:postId/comment': GROUP_COMMENT,
  'PUT /group/:id/post/:postId/comment/:commentId': GROUP_COMMENT,

  'GET /fitness/categories': ['id name', { items: CLASS }],
  'GET /fitness/categories/:id': CLASS,
  'GET /fitness/:id': CLASS,
};
