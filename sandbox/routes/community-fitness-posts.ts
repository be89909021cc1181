/*
 * Provides the routes for single posts and their comments, which the feed and the groups mount
 * under their own addresses. A caller hands in its array of posts, a find that decides what a
 * person may see, and the shape of an author. Each route signs the person in, finds the post
 * through that find, checks the authorship where it matters, and then changes the stored object in
 * place. Posts and comments hold account ids, which are turned into authors only for the answer.
 */
import type { Context, Hono } from 'hono';
import type { DemoAccount } from '../data/accounts.ts';
import type { DemoComment, DemoPost } from '../data/community-fitness.ts';
import { bodyOf, formOf, personOf, refuse } from '../server.ts';
import type { World } from '../world.ts';

type Author = (account: DemoAccount | undefined) => object;

/**
 * One counter for posts and comments of feed and groups alike. It starts at 1001, so demo data
 * must keep its ids at 1000 or below.
 */
let lastId = 1000;
export const nextId = () => ++lastId;

/**
 * Removes the id before adding it, so liking twice counts once: [3, 5] with 5 liked stays [3, 5],
 * and unliked becomes [3].
 */
const toggled = (likes: number[], id: number, isLiked: boolean) => [
  ...likes.filter((one) => one !== id),
  ...(isLiked ? [id] : []),
];

/** What somebody has written: JSON or a form, with its pictures in their order. */
export async function textOf(world: World, c: Context) {
  // Without a content type the body is read as JSON.
  const isForm = c.req.header('content-type')?.startsWith('multipart');
  const fields: Record<string, unknown> = isForm ? await formOf(world, c) : await bodyOf(c);
  // Takes image0, image1 and so on in the order of the keys, without sorting by number.
  const images = Object.keys(fields)
    .filter((name) => /^image\d+$/.test(name))
    .map((name) => String(fields[name]));
  return { fields, images, message: String(fields.message ?? '') };
}

type Options = {
  /** Such as "/post", followed by the post's id. */
  address: string;
  /**
   * Must be the array that find searches, since deleting works on it.
   */
  posts: DemoPost[];
  /** The post that is asked for, if this person may see it. */
  find: (c: Context, person: DemoAccount) => DemoPost;
  authorOf: Author;
  onLike?: (person: DemoAccount) => void;
};

/** What people do with a post. It is the same in the feed and in the groups, at their own addresses. */
export function postRoutes(routes: Hono, world: World, options: Options) {
  const { address, posts, find, authorOf, onLike } = options;
  const personBy = (id: number) => authorOf(world.accounts.find((one) => one.id === id));
  const likesOf = (likes: number[]) => likes.map(personBy);

  const filledComment = ({ authorId, likes, ...comment }: DemoComment) => ({
    ...comment,
    author: personBy(authorId),
    likes: likesOf(likes).map((author) => ({ author })),
  });
  // Group posts wrap each like in an author object, feed posts do not. The key's presence decides,
  // so a groupId of null still counts as a group post.
  const filled = ({ authorId, likes, comments, ...post }: DemoPost) => ({
    ...post,
    author: personBy(authorId),
    likes: 'groupId' in post ? likesOf(likes).map((author) => ({ author })) : likesOf(likes),
    comments: comments.map(filledComment),
  });

  const asked = (c: Context) => {
    const person = personOf(world, c);
    const post = find(c, person);
    return { person, post };
  };
  // Goes through asked, so comments of a post that the person may not see stay out of reach.
  const askedComment = (c: Context) => {
    const { person, post } = asked(c);
    const comment = post.comments.find(({ id }) => id === Number(c.req.param('commentId')));
    if (!comment) throw refuse(404, 'This comment does not exist any more.');
    return { person, post, comment };
  };
  // Editing leaves canManage false and is for the author alone; deleting sets it, so managers may
  // do that too.
  const refuseOthers = (person: DemoAccount, authorId: number, canManage = false) => {
    const isManager = canManage && person.role === 'PropertyManager';
    if (person.id !== authorId && !isManager) throw refuse(403, 'You may not do this.');
  };

  routes.put(`${address}/:postId`, async (c) => {
    const { person, post } = asked(c);
    refuseOthers(person, post.authorId);
    const { fields, images, message } = await textOf(world, c);
    // Replaces the whole content: an edit sent without pictures removes the old ones.
    Object.assign(post, { title: String(fields.title ?? ''), message, images });
    // Undefined for posts outside the feed, which therefore do not gain marketplace fields.
    if (post.isMarketing !== undefined) {
      Object.assign(post, { isMarketing: fields.isMarketing === 'true', price: fields.price });
    }
    return c.json(filled(post));
  });

  routes.delete(`${address}/:postId`, (c) => {
    const { person, post } = asked(c);
    refuseOthers(person, post.authorId, true);
    // Relies on find returning the stored object itself. For a copy, indexOf would give -1 and
    // splice would remove the last post.
    posts.splice(posts.indexOf(post), 1);
    return c.json({});
  });

  routes.on(['POST', 'DELETE'], `${address}/:postId/like`, (c) => {
    const { person, post } = asked(c);
    const isLiked = c.req.method === 'POST';
    post.likes = toggled(post.likes, person.id, isLiked);
    // Runs on every POST, even for a post liked before, so the callee has to limit repeated
    // credits.
    if (isLiked) onLike?.(person);
    return c.json({});
  });

  routes.post(`${address}/:postId/comment`, async (c) => {
    const { person, post } = asked(c);
    const { images, message } = await textOf(world, c);
    // Either one is enough, so a picture without words is accepted.
    if (!message && images.length === 0) throw refuse(422, 'A comment needs a text or a picture.');
    const comment = { id: nextId(), authorId: person.id, message, images };
    post.comments.push({ ...comment, likes: [], createdAt: Date.now() });
    return c.json(filledComment(post.comments.at(-1)!));
  });

  routes.put(`${address}/:postId/comment/:commentId`, async (c) => {
    const { person, comment } = askedComment(c);
    refuseOthers(person, comment.authorId);
    const { images, message } = await textOf(world, c);
    // Object.assign changes the stored comment and returns it, so the answer shows what was saved,
    // with likes and time kept.
    return c.json(filledComment(Object.assign(comment, { images, message })));
  });

  routes.delete(`${address}/:postId/comment/:commentId`, (c) => {
    const { person, post, comment } = askedComment(c);
    refuseOthers(person, comment.authorId, true);
    post.comments.splice(post.comments.indexOf(comment), 1);
    return c.json({});
  });

  routes.on(['POST', 'DELETE'], `${address}/:postId/comment/:commentId/like`, (c) => {
    const { person, comment } = askedComment(c);
    // Unlike a post's like, this does not call onLike, so it earns nothing.
    comment.likes = toggled(comment.likes, person.id, c.req.method === 'POST');
    return c.json({});
  });

  // Lets the callers answer from their own routes in the same shape.
  return { filled };
}
