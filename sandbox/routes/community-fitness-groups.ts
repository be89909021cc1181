/*
 * Serves groups, their membership and their posts. A group keeps its members in a Map from account
 * id to the wanted kinds of notice, and that Map decides who may write and who hears of a new
 * post. All new posts go through write, which either announces them at once or leaves them
 * unapproved until a manager releases them. Editing, deleting, likes and comments come from
 * postRoutes, on the same array of posts. Joining, writing and liking also credit loyalty
 * activities.
 */
import { Hono, type Context } from 'hono';
import type { DemoAccount } from '../data/accounts.ts';
import { groupPosts, groups as demoGroups } from '../data/community-fitness.ts';
import type { DemoGroup, DemoPost } from '../data/community-fitness.ts';
import { belongsTo, bodyOf, buildingOf, personOf, personWithRole } from '../server.ts';
import { refuse, type Routes } from '../server.ts';
import { nextId, postRoutes, textOf } from './community-fitness-posts.ts';

const isManager = ({ role }: DemoAccount) => role === 'PropertyManager';

/** Groups, called clubs in some buildings, and their posts. */
export const groupsRoutes: Routes = (world) => {
  const routes = new Hono();
  const groups = demoGroups();
  const posts = groupPosts();

  const accountOf = (id: number) => world.accounts.find((one) => one.id === id);
  // An unknown building counts as one without review.
  const reviews = (buildingId: number) =>
    Boolean(world.buildings.find(({ id }) => id === buildingId)?.groupsPostReview);

  // Replaces the Map of members by a count and avatars, since JSON would turn a Map into an empty
  // object. What remains is told from this person's side: whether they joined and which notices
  // they get.
  const told = ({ members, ...group }: DemoGroup, person: DemoAccount) => ({
    ...group,
    joined: members.has(person.id),
    notification: members.get(person.id) ?? { push: false, email: false },
    members: {
      count: members.size,
      avatars: [...members.keys()].map((id) => accountOf(id)?.avatar ?? 'avatar.png'),
    },
  });
  // A group of another building gets the same 404 as one that does not exist.
  const findGroup = (person: DemoAccount, id: unknown) => {
    const group = groups.find((one) => one.id === Number(id));
    if (!group || !belongsTo(person, group.buildingId)) {
      throw refuse(404, 'This group does not exist.');
    }
    return group;
  };

  /** Newest first. Only managers see what waits for review. */
  const seenBy = (person: DemoAccount) =>
    posts
      .filter(
        ({ buildingId, approved }) =>
          belongsTo(person, buildingId) && (approved || isManager(person)),
      )
      .sort((one, other) => other.createdAt - one.createdAt);
  // Uses filled, which is declared further down. That works because this runs only on a request,
  // when postRoutes has long returned.
  const pageOf = (c: Context, list: DemoPost[]) => {
    const { skip = 0, limit = 10 } = c.req.query();
    return c.json(list.slice(Number(skip), Number(skip) + Number(limit)).map(filled));
  };
  const find = (c: Context, person: DemoAccount) => {
    // A post without a group is addressed with the word "null", which Number would turn into NaN
    // and never match.
    const groupId = c.req.param('groupId') === 'null' ? null : Number(c.req.param('groupId'));
    const post = seenBy(person).find(
      (one) => one.groupId === groupId && one.id === Number(c.req.param('postId')),
    );
    if (!post) throw refuse(404, 'This post does not exist any more.');
    return post;
  };

  // Passing find on carries the visibility rule over to every shared route: what seenBy hides
  // cannot be liked or commented on either.
  const { filled } = postRoutes(routes, world, {
    address: '/group/:groupId/post',
    posts,
    find,
    authorOf: (account) => ({
      email: account?.email,
      firstName: account?.firstName,
      lastName: account?.lastName,
      avatar: account?.avatar,
      role: isManager(account!) ? 'Administrator' : account?.role,
    }),
    onLike: (person) => world.rewards.credit(person, 'groups:like-post'),
  });

  // Without a given choice both ways are used, as for the author of an approved post.
  const tell = (
    person: DemoAccount,
    post: DemoPost,
    text: string,
    how = { push: true, email: true },
  ) => {
    const at = new Date().toISOString();
    if (how.email) world.sent.push({ to: person.email, text, at });
    if (how.push) {
      const data = { groupId: Number(post.groupId), postId: post.id };
      // The topic holds the id of the record, not of the account; the two differ, as for a new
      // sign-up with account 7 and record 107.
      world.push.notify(`client${person.record.id}`, data, text);
    }
  };
  /** The members hear of a new post as they wish. */
  const announce = (post: DemoPost, { name, members }: DemoGroup) =>
    members.forEach((how, id) => {
      // Members whose account is gone are skipped, and the author does not hear of their own post.
      const person = accountOf(id);
      if (person && id !== post.authorId) tell(person, post, `${name}: ${post.title}`, how);
    });

  // The given text is spread last and so overrides the defaults. That is how a welcome post gets
  // approved even in a building with review.
  const write = (person: DemoAccount, group: DemoGroup, text: Partial<DemoPost>) => {
    const post: DemoPost = {
      id: nextId(),
      buildingId: group.buildingId,
      groupId: group.id,
      authorId: person.id,
      title: '',
      message: '',
      images: [],
      approved: isManager(person) || !reviews(group.buildingId),
      createdAt: Date.now(),
      likes: [],
      comments: [],
      ...text,
    };
    posts.push(post);
    // A post that waits is announced by the approve route instead. Welcome posts are not announced
    // at all.
    if (post.approved && !post.isWelcomePost) announce(post, group);
    return post;
  };

  routes.get('/group/building/:buildingId', (c) => {
    const person = personOf(world, c);
    const id = buildingOf(person, c.req.param('buildingId'));
    return c.json(groups.filter((one) => one.buildingId === id).map((one) => told(one, person)));
  });

  routes.post('/group/:groupId/join', (c) => {
    const person = personWithRole(world, c, 'Client');
    const group = findGroup(person, c.req.param('groupId'));
    // Joining again changes nothing: no second welcome post, no reset of the chosen notices.
    if (!group.members.has(person.id)) {
      group.members.set(person.id, { push: true, email: false });
      write(person, group, { isWelcomePost: true, approved: true });
      // The result is ignored, as the activity may be used up or switched off without hindering
      // the joining.
      world.rewards.credit(person, 'groups:join:first');
    }
    return c.json(told(group, person));
  });

  routes.post('/group/:groupId/leave', (c) => {
    const person = personWithRole(world, c, 'Client');
    const group = findGroup(person, c.req.param('groupId'));
    // Forgets the notice settings too, but keeps the person's posts. Joining later starts with the
    // defaults and writes a new welcome post.
    group.members.delete(person.id);
    return c.json(told(group, person));
  });

  routes.post('/group/:groupId/notifications', async (c) => {
    const person = personOf(world, c);
    const group = findGroup(person, c.req.param('groupId'));
    // Needed because setting an entry in the Map below would otherwise make the person a member.
    if (!group.members.has(person.id)) throw refuse(403, 'Join the group first.');
    const { push, email } = await bodyOf(c);
    // Both choices are replaced together, so one left out of the request becomes false.
    group.members.set(person.id, { push: Boolean(push), email: Boolean(email) });
    return c.json({});
  });

  routes.get('/group/building/:buildingId/post', (c) => {
    const person = personOf(world, c);
    const id = buildingOf(person, c.req.param('buildingId'));
    return pageOf(
      c,
      seenBy(person).filter(({ buildingId, groupId }) => groupId !== null && buildingId === id),
    );
  });

  routes.get('/group/:groupId/post', (c) => {
    const person = personOf(world, c);
    // Gives a 404 for an unknown group, where the filter alone would answer with an empty list.
    const { id } = findGroup(person, c.req.param('groupId'));
    return pageOf(
      c,
      seenBy(person).filter(({ groupId }) => groupId === id),
    );
  });

  routes.get('/group/:groupId/post/:postId', (c) => {
    const post = filled(find(c, personOf(world, c)));
    // As the platform's server does it, the group itself stands in the place of its id.
    return c.json({ ...post, groupId: groups.find(({ id }) => id === post.groupId) ?? null });
  });

  routes.post('/group/:groupId/post', async (c) => {
    const person = personOf(world, c);
    const group = findGroup(person, c.req.param('groupId'));
    // Managers may write without having joined.
    if (!isManager(person) && !group.members.has(person.id)) {
      throw refuse(403, 'Join the group first.');
    }
    const { fields, images, message } = await textOf(world, c);
    const post = write(person, group, { title: String(fields.title ?? ''), message, images });
    world.rewards.credit(person, 'groups:create-post:first');
    return c.json(filled(post));
  });

  routes.post('/group/post', async (c) => {
    const person = personWithRole(world, c, 'PropertyManager');
    const { fields, images, message } = await textOf(world, c);
    // The field holds JSON text such as "[1,2]". All groups are looked up before the first post is
    // written, so one bad id leaves nothing half done.
    const chosen = (JSON.parse(String(fields.groups)) as number[]).map((id) =>
      findGroup(person, id),
    );
    const text = { title: String(fields.title ?? ''), message, images };
    // Every group gets a post with its own id. They share one images array, which editing replaces
    // and does not alter.
    return c.json(chosen.map((group) => filled(write(person, group, text))));
  });

  routes.post('/group/:groupId/post/:postId/approve', (c) => {
    const person = personWithRole(world, c, 'PropertyManager');
    // Finds waiting posts as well, since seenBy shows them to managers.
    const post = find(c, person);
    // A second approval neither writes to the author nor announces the post again.
    if (!post.approved) {
      post.approved = true;
      const author = accountOf(post.authorId);
      if (author) tell(author, post, `Your post "${post.title}" has been approved.`);
      // A post whose groupId is null has no group here, so only its author is told.
      const group = groups.find(({ id }) => id === post.groupId);
      if (group) announce(post, group);
    }
    return c.json(filled(post));
  });

  return routes;
};
