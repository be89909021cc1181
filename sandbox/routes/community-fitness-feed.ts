/*
 * Serves a building's posts, with marketplace offers as posts marked isMarketing. It lists and
 * creates them here and leaves editing, deleting, likes and comments to postRoutes, which works on
 * the same array. Where the building asks for approval, a new post stays hidden and its managers
 * are sent a link to a review page, whose button releases it.
 */
import { Hono, type Context } from 'hono';
import { html } from 'hono/html';
import type { DemoAccount } from '../data/accounts.ts';
import { feedPosts, type DemoPost } from '../data/community-fitness.ts';
import { peopleOf, personOf, personWithRole, refuse, type Routes } from '../server.ts';
import { nextId, postRoutes, textOf } from './community-fitness-posts.ts';
import { page } from './webApp.ts';

/** The building's feed and its marketplace. */
export const feedRoutes: Routes = (world) => {
  const routes = new Hono();
  // Shared with postRoutes, which removes posts from it, so change this array in place and do not
  // replace it.
  const posts = feedPosts();

  // A post awaiting approval is hidden from everybody, its author included, so until then find
  // answers 404 for it.
  const seenBy = ({ record }: DemoAccount) =>
    posts.filter(({ buildingId, approved }) => approved && buildingId === record.buildingId);
  const find = (c: Context, person: DemoAccount) => {
    const post = seenBy(person).find(({ id }) => id === Number(c.req.param('postId')));
    if (!post) throw refuse(404, 'This post does not exist any more.');
    return post;
  };

  const { filled } = postRoutes(routes, world, {
    address: '/post',
    posts,
    find,
    // An author whose account is gone gives undefined fields, which JSON leaves out.
    authorOf: (account) => ({
      userEmail: account?.email,
      firstName: account?.firstName,
      lastName: account?.lastName,
      avatar: account?.avatar,
    }),
  });

  routes.get('/post', (c) => {
    // Query values are texts, so marketing is compared as "true" or "false"; without it nothing
    // matches and the list is empty.
    const { skip = 0, limit = 10, marketing } = c.req.query();
    // The filters return new arrays, so sorting leaves the order of posts alone.
    const own = seenBy(personOf(world, c))
      .filter(({ isMarketing }) => String(isMarketing) === marketing)
      .sort((one, other) => other.createdAt - one.createdAt);
    return c.json(own.slice(Number(skip), Number(skip) + Number(limit)).map(filled));
  });

  routes.post('/post', async (c) => {
    const person = personWithRole(world, c, 'Client');
    const { fields, images, message } = await textOf(world, c);
    const { buildingId } = person.record;
    // Undefined for an unknown building, which then counts as "no approval needed".
    const waits = world.buildings.find(({ id }) => id === buildingId)?.socialFeedApprove;
    const post: DemoPost = {
      id: nextId(),
      buildingId,
      authorId: person.id,
      title: String(fields.title ?? ''),
      message,
      images,
      approved: !waits,
      createdAt: Date.now(),
      likes: [],
      comments: [],
      isMarketing: fields.isMarketing === 'true',
      price: String(fields.price ?? '0'),
    };
    posts.push(post);
    if (waits) {
      // Keeps only the origin of the request's address, since the path given here is absolute.
      const link = new URL(`/api/post/${post.id}/review`, c.req.url).href;
      const text = `${person.firstName} ${person.lastName} wants to post "${post.title}".`;
      peopleOf(world, buildingId, 'PropertyManager').forEach(({ email }) =>
        world.sent.push({ to: email, text, link, at: new Date().toISOString() }),
      );
    }
    return c.json(filled(post));
  });

  /** No screen of the app approves these posts: the link in the manager's e-mail leads here. */
  routes.on(['GET', 'POST'], '/post/:postId/review', (c) => {
    // Searches all posts directly, because find would hide the very ones that need a review.
    const post = posts.find(({ id }) => id === Number(c.req.param('postId')));
    if (!post) throw refuse(404, 'This post does not exist any more.');
    // GET only shows the page. A repeated POST finds the post approved and does not write to the
    // author again.
    if (c.req.method === 'POST' && !post.approved) {
      post.approved = true;
      const author = world.accounts.find(({ id }) => id === post.authorId);
      const text = `Your post "${post.title}" has been approved.`;
      world.sent.push({ to: author?.email ?? '', text, at: new Date().toISOString() });
    }
    // Chosen after the approval, so the answer to the POST already shows the post as in the feed.
    const question = post.approved
      ? html`<p>This post is in the feed.</p>`
      : html`<form method="post"><button>Approve</button></form>`;
    return c.html(
      page(
        'Review',
        html`<h1>${post.title}</h1>
          <p>${post.message}</p>
          ${question}`,
      ),
    );
  });

  return routes;
};
