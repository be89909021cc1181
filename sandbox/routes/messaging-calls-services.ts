import { Hono, type Context } from 'hono';
import type { ConversationsNews, SentMessage } from '../../src/platform/conversationsStandIn.ts';
import type { Fields, ListQuery } from '../../src/platform/realtimeDatabase.ts';
import { withoutMessages } from '../messaging/conversations.ts';
import { News } from '../messaging/news.ts';
import { bodyOf, refuse, type Routes } from '../server.ts';

/**
 * Milliseconds before the end of a chat token at which its page is told to renew it.
 */
const RENEWAL = 30_000;

/**
 * The hosted conversations, the realtime database and the voice service as the app's stand-ins for
 * their clients ask for them. Every body brings the token that the real client would bring.
 */
export const hostedServicesRoutes: Routes = ({ messaging, sessions, files }) => {
  const routes = new Hono();
  // One store for all pages, so `/news` and `/leave` reach the subscriptions made by any of the
  // routes below.
  const news = new News();
  const { conversations, mirror, chatTokens, lineTokens, calls } = messaging;
  const { lines } = calls;

  /** A subscription of a page to whatever `listen` reports until it is told to stop. */
  async function subscribe<Content>(
    c: Context,
    listen: (tell: (content: Content) => void, body: Record<string, unknown>) => () => void,
  ) {
    const body = await bodyOf(c);
    // `news.subscribe` wants the way to stop before `listen` has returned one. The arrow function
    // below looks the variable up when it is called, so it finds the real one by then.
    let stop = () => {};
    const tell = news.subscribe(String(body.page), String(body.subscription), () => stop());
    try {
      stop = listen(tell, body);
    } catch (refusal) {
      // The subscription is registered before `listen` runs. If that throws, say for a bad token,
      // the entry has to go again, and the refusal still reaches the caller.
      news.leave(String(body.page), String(body.subscription));
      throw refusal;
    }
    return c.json({});
  }

  routes.post('/news', async (c) => {
    const { page, seen } = await bodyOf(c);
    return c.json(await news.next(String(page), Number(seen)));
  });

  routes.post('/leave', async (c) => {
    const { page, subscription } = await bodyOf(c);
    // With a subscription only that one ends; without it the page as a whole is given up.
    if (subscription) news.leave(String(page), String(subscription));
    else news.giveUp(String(page));
    return c.json({});
  });

  // Conversations

  /** Files get their addresses on the way out. */
  const toSent = (c: Context, message: SentMessage): SentMessage => {
    // The names of the stored recording and the full transcription are taken out here and replaced
    // by addresses and the first 160 characters of the text. Messages without a recording pass
    // unchanged.
    const { transcription, recording, ...attributes } = message.attributes;
    if (!recording) return message;
    return {
      ...message,
      attributes: {
        ...attributes,
        recordingUrl: new URL(`/tolvary-images/chat/${recording}`, c.req.url).href,
        transcriptionUrl: `/twilio-voice/transcription/${message.sid}`,
        transcriptionBegin: String(transcription).slice(0, 160),
      },
    };
  };

  routes.post('/conversations/connect', (c) =>
    subscribe<ConversationsNews>(c, (tell, { token }) => {
      const identity = String(chatTokens.personOf(token).id);
      // With an hour left, 3,600,000 ms, the warning comes after 3,570,000 ms. With less than 30
      // seconds left the delay is negative and the warning comes at once. `unref` keeps the timers
      // from holding the process open.
      const timeLeft = chatTokens.timeLeft(String(token));
      const timers = [
        setTimeout(() => tell({ token: 'aboutToExpire' }), timeLeft - RENEWAL).unref(),
        setTimeout(() => tell({ token: 'expired' }), timeLeft).unref(),
      ];
      const onMessage = (message: SentMessage, isUpdate: boolean) =>
        tell({ message: toSent(c, message), isUpdate });
      const stop = conversations.listen({ identity, onMessage });
      // Clears the timers too, or a page that has left would still be told about its token.
      return () => {
        timers.forEach(clearTimeout);
        stop();
      };
    }),
  );

  /** Who asks, and what for. */
  async function asked(c: Context) {
    const body = await bodyOf(c);
    // The identity comes after the spread, so the token decides who asks even if the body has an
    // `identity` of its own.
    return { ...body, identity: String(chatTokens.personOf(body.token).id) } as Record<
      string,
      unknown
    > & { identity: string };
  }

  routes.post('/conversations/open', async (c) => {
    const { identity, name } = await asked(c);
    return c.json(withoutMessages(conversations.openFor(identity, name)));
  });

  routes.post('/conversations/list', async (c) => {
    const { identity } = await asked(c);
    return c.json(conversations.listOf(identity).map(withoutMessages));
  });

  routes.post('/conversations/messages', async (c) => {
    const { identity, sid, pageSize, before = Infinity } = await asked(c);
    const { messages } = conversations.openFor(identity, sid);
    const earlier = messages.filter(({ index }) => index < Number(before));
    // Pages go backwards from the newest. With the indexes 0 to 9 and a `pageSize` of 3, the first
    // call gives 7 to 9, and one with `before` 7 gives 4 to 6.
    return c.json(earlier.slice(-Number(pageSize)).map((message) => toSent(c, message)));
  });

  routes.post('/conversations/send', async (c) => {
    const { identity, sid, text, attributes } = await asked(c);
    // Opened for the sender's identity, so the message goes into a conversation found for that
    // person and not just by its `sid`.
    const conversation = conversations.openFor(identity, sid);
    const { index, body } = conversations.add(conversation, {
      author: identity,
      body: String(text),
      attributes: attributes as Record<string, unknown>,
    });
    messaging.notify(conversation.uniqueName, identity, body ?? '');
    return c.json(index);
  });

  routes.post('/conversations/send-media', async (c) => {
    // Comes as a form because of the file, so `asked`, which reads the body through `bodyOf`,
    // can't be used and the token is looked up here.
    const { token, sid, attributes, ...fields } = await c.req.parseBody();
    const identity = String(chatTokens.personOf(token).id);
    const conversation = conversations.openFor(identity, sid);
    // The file may have any field name: the first one among the remaining fields is taken.
    const file = Object.values(fields).find((value) => value instanceof File);
    if (!file) throw refuse(422, 'There is no file.');
    const { index } = conversations.add(conversation, {
      author: identity,
      mediaSid: files.keep(file),
      attributes: JSON.parse(String(attributes)),
    });
    // A picture has no text of its own to show in the notice.
    messaging.notify(conversation.uniqueName, identity, 'Picture');
    return c.json(index);
  });

  routes.post('/conversations/media', async (c) => {
    const { mediaSid } = await asked(c);
    return c.json({ url: new URL(`/tolvary-images/chat/${mediaSid}`, c.req.url).href });
  });

  // Database

  function reader(token: unknown) {
    // The database goes by the session token, not by the chat or line tokens.
    const person = sessions.get(String(token));
    if (!person) throw refuse(403, 'Missing or insufficient permissions.');
    return person;
  }

  routes.post('/database/document', async (c) => {
    const { token, path } = await bodyOf(c);
    return c.json({ fields: mirror.read(reader(token), String(path)) });
  });

  routes.post('/database/documents', async (c) => {
    const { token, ...query } = await bodyOf(c);
    const documents = mirror.search(reader(token), query as ListQuery);
    // `last` tells the client where the page ended. For an empty result it is undefined and so
    // missing from the JSON.
    return c.json({ documents, last: documents.at(-1) });
  });

  routes.post('/database/update', async (c) => {
    const { token, path, fields } = await bodyOf(c);
    mirror.update(reader(token), String(path), fields as Fields);
    return c.json({});
  });

  // `reader` runs inside the listener, so a refused token also takes the new subscription away
  // again.
  routes.post('/database/listen', (c) =>
    subscribe(c, (tell, { token, ...query }) =>
      mirror.listen(reader(token), query as ListQuery, tell),
    ),
  );

  // Calls

  routes.post('/voice/register', (c) =>
    subscribe(c, (tell, { token }) =>
      lines.register({ staff: lineTokens.personOf(token), onInvite: tell }),
    ),
  );

  // Only watches: leaving this subscription doesn't end the call, unlike `/voice/join`.
  routes.post('/voice/follow', (c) => subscribe(c, (tell, { call }) => lines.follow(call, tell)));

  /** One end of a call. It hangs up when it leaves, or isn't heard of any more. */
  routes.post('/voice/join', (c) =>
    subscribe(c, (tell, { call }) => {
      const stop = lines.follow(call, tell);
      return () => {
        // Stops following first, so that this end isn't told about the hanging up that it causes
        // itself.
        stop();
        lines.end(call);
      };
    }),
  );

  routes.post('/voice/connect', async (c) => {
    const { token, clientId } = await bodyOf(c);
    const staff = lineTokens.personOf(token);
    // Looked up from the staff member's side before the line is started, so a refusal here leaves
    // no call behind.
    const resident = messaging.residentOf(staff, clientId);
    return c.json({ call: lines.start(resident, staff).id, to: String(resident.record.phone) });
  });

  routes.post('/voice/answer', async (c) => {
    const { token, call } = await bodyOf(c);
    // The person comes from the line token, so the body can't name somebody else as the one who
    // answers.
    lines.answer(call, lineTokens.personOf(token));
    return c.json({});
  });

  routes.post('/voice/reject', async (c) => {
    const { token, call } = await bodyOf(c);
    lines.reject(call, lineTokens.personOf(token));
    return c.json({});
  });

  return routes;
};
