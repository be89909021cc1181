import { setTimeout as pause } from 'node:timers/promises';
import type { World } from '../../../sandbox/world.ts';
import type { SentConversation, SentMessage } from '../../../src/platform/conversationsStandIn.ts';

/*
 * The vendor's own service for chats, as far as the vendor's own SDK asks it, with the conversations of
 * the demo community. The SDK talks over one web socket (frames of a head and a body) and uploads files
 * by itself.
 */
const HOST = 'https://chat.example';

type Status = { code: number; status: string; errorCode?: number };
type Asked = { method: string; path: string; params?: Record<string, string> };
type Head = {
  method: string;
  id: string;
  token?: string;
  http_request?: Asked;
  [more: string]: unknown;
};
type Body = {
  body?: string;
  attributes?: string;
  media_sids?: string[];
  action?: string;
  correlation_id?: number;
  requests?: { object_sid: string; last_event_id: number }[];
};
type Trouble = { pattern: RegExp; status: number; delay: number };
type Tell = (news: { event: 'open' | 'message'; data?: string }) => void;

const bytesOf = (text: string) => Buffer.byteLength(text);

/**
 * The first line gives the head's length and the head gives the body's, both in bytes, so the body
 * is turned into text first. Without a payload the body is empty and its size 0.
 */
function toFrame(head: object, payload?: object) {
  const body = payload === undefined ? '' : JSON.stringify(payload);
  const size = { payload_type: 'application/json', payload_size: bytesOf(body) };
  const text = JSON.stringify({ ...head, ...size });
  return Buffer.from(`TWILSOCK V3.0 ${bytesOf(text)}\r\n${text}\r\n${body}`).toString('base64');
}
/**
 * Undoes toFrame. With "TWILSOCK V3.0 20" as the first line, start is 18, the head spans 18 to 38,
 * and the body begins at 40, after one more line end. Number() ignores the line end left on the
 * piece it gets. An empty body is read as an empty object.
 */
function readFrame(base64: string): { head: Head; body: Body } {
  const text = Buffer.from(base64, 'base64').toString();
  const start = text.indexOf('\r\n') + 2;
  // Lengths count bytes; heads are plain ASCII.
  const end = start + Number(text.slice(0, start).split(' ')[2]);
  return {
    head: JSON.parse(text.slice(start, end)),
    body: JSON.parse(text.slice(end + 2) || '{}'),
  };
}

/** Where a conversation's messages are. */
const listOf = ({ sid }: { sid: string }) => `${sid}.messages`;

/**
 * The event id is the index plus one, so message 0 has event 1 and an id of 0 can mean that
 * nothing is known yet. A message that is only a photo has a null body, which goes out as empty
 * text.
 */
const toItem = (message: SentMessage) => ({
  index: message.index,
  revision: '1',
  last_event_id: message.index + 1,
  date_created: message.dateCreated,
  date_updated: message.dateCreated,
  date_expires: null,
  url: `${HOST}/items/${message.index}`,
  data: {
    sid: message.sid,
    author: message.author,
    text: message.body ?? '',
    type: message.type,
    attributes: JSON.stringify(message.attributes),
    timestamp: message.dateCreated,
    dateUpdated: message.dateCreated,
    medias: message.mediaSid
      ? [
          {
            sid: message.mediaSid,
            category: 'media',
            filename: 'photo.png',
            contentType: 'image/png',
            size: 70,
          },
        ]
      : [],
  },
});

/** News of a message, as they come at once or are caught up with. */
function toNews(message: SentMessage) {
  const item = toItem(message);
  const event = {
    id: item.last_event_id,
    type: 'list_item_added',
    list_sid: listOf(message.conversation),
    item_index: item.index,
    item_data: item.data,
    item_revision: item.revision,
    item_url: item.url,
    date_created: item.date_created,
    date_expires: null,
  };
  return { event_type: event.type, event_protocol_version: 4, events: [event] };
}

/**
 * The SDK asks for the names in sync_objects next. They must begin with the sid and a dot, since
 * #read finds the conversation by that prefix, and the messages' name must come from listOf, which
 * #follow and onMessage compare with.
 */
const toEntry = (conversation: SentConversation) => ({
  conversation_sid: conversation.sid,
  sid: conversation.sid,
  status: 'joined',
  unique_name: conversation.uniqueName,
  friendly_name: conversation.friendlyName,
  date_created: conversation.dateCreated,
  date_updated: conversation.dateUpdated,
  created_by: 'system',
  attributes: '{}',
  last_read_message_index: null,
  notification_level: 'default',
  sync_objects: {
    conversation: `${conversation.sid}.channel`,
    messages: listOf(conversation),
    participants: `${conversation.sid}.roster`,
  },
});

/**
 * These links and names come back in later requests, so they have to agree with #find and #read:
 * /mine, /all and the map `me` are matched there. A path without a branch of its own, such as
 * /typing, gets an empty object.
 */
const CONFIGURATION = {
  links: {
    my_conversations: `${HOST}/mine`,
    conversations: `${HOST}/all`,
    users: `${HOST}/users`,
    current_user: `${HOST}/users/me`,
    typing: `${HOST}/typing`,
    media_service: `${HOST}/media`,
    media_set_service: `${HOST}/media-set`,
    messages_receipts: `${HOST}/receipts`,
  },
  options: {
    reachability_enabled: false,
    http_cache_interval: 'PT1S',
    consumption_report_interval: 'PT1S',
  },
  sync_objects: { my_user_info: 'me', my_conversations: 'mine' },
};

export class ChatService {
  readonly #world: World;
  readonly #connections = new Set<Connection>();
  readonly #troubles = new Set<Trouble>();

  constructor(world: World) {
    this.#world = world;
  }

  /** The next request whose "METHOD path" fits is answered late, and with another status. */
  next = (trouble: Trouble) => void this.#troubles.add(trouble);

  /** The time of all tokens has come. */
  endTokens() {
    // The tokens expire before the connections are told, so an SDK that returns at once with its
    // old token meets one that has already ended.
    this.#world.messaging.chatTokens.expire();
    this.#connections.forEach((connection) => connection.cutOff());
  }

  /** Takes the place of a web socket. */
  connect(tell: Tell) {
    const connection = new Connection(this.#world, this, tell);
    this.#connections.add(connection);
    // Told a little later, so that the caller holds the connection before its first event.
    setTimeout(tell, 5, { event: 'open' });
    return connection;
  }

  leave = (connection: Connection) => void this.#connections.delete(connection);

  async troubleOf({ method, path }: Asked) {
    const trouble = [...this.#troubles].find(({ pattern }) => pattern.test(`${method} ${path}`));
    if (!trouble) return undefined;
    // Taken out before the pause, so that a second request that fits during the delay isn't caught
    // by the same trouble.
    this.#troubles.delete(trouble);
    await pause(trouble.delay);
    return trouble.status;
  }

  /** Takes the place of the server for files; undefined for other addresses. */
  async answer(request: Request) {
    if (!request.url.startsWith(HOST)) return undefined;
    const toMedia = (sid: string) =>
      Response.json({
        sid,
        size: 70,
        content_type: 'image/png',
        filename: 'photo.png',
        category: 'media',
        url: `${HOST}/media/${sid}`,
        links: {
          content: `${HOST}/media/${sid}`,
          content_direct_temporary: `${HOST}/photo.png`,
        },
      });
    if (request.method !== 'POST') return toMedia(String(request.url.split('/').at(-1)));
    // The app's types know a phone's form, which can't be read.
    const form = (await request.formData()) as unknown as Map<string, unknown>;
    const file = [...form.values()].find((value) => value instanceof File);
    if (!file) return Response.json({ message: 'There is no file.' }, { status: 400 });
    // What `keep` returns becomes the sid, by which a message then names its photo in media_sids.
    return toMedia(this.#world.files.keep(file));
  }
}

/** One SDK that is connected. */
class Connection {
  readonly #messaging: World['messaging'];
  readonly #service: ChatService;
  readonly #tell: Tell;
  /** The lists that it follows: it hears of nothing else. */
  readonly #followed = new Set<string>();
  #identity = '';
  #count = 0;
  /**
   * Does nothing until #begin has set it, so a connection can also be closed before init or after
   * a refused one.
   */
  #stop = () => {};

  constructor({ messaging }: World, service: ChatService, tell: Tell) {
    this.#messaging = messaging;
    this.#service = service;
    this.#tell = tell;
  }

  get #conversations() {
    return this.#messaging.conversations.listOf(this.#identity);
  }

  close() {
    this.#stop();
    this.#service.leave(this);
  }
  cutOff = () =>
    this.#say({ method: 'close', id: 'C1', status: { code: 410, status: 'TOKEN_EXPIRED' } });

  /**
   * Answers aren't awaited, so a request held up by a trouble doesn't block those after it. A
   * reply from the SDK gets no answer; any other method gets a bare 200.
   */
  send(data: string) {
    const { head, body } = readFrame(data);
    if (head.method === 'init') this.#begin(head);
    else if (head.http_request) void this.#answer(head.id, head.http_request, body);
    else if (head.method !== 'reply') this.#reply(head.id);
  }

  #say = (head: object, payload?: object) =>
    this.#tell({ event: 'message', data: toFrame(head, payload) });
  /**
   * `more` is spread last, so a status in it replaces the 200, as #begin needs for a refused
   * token.
   */
  #reply = (id: string, more: object = {}, payload?: object) =>
    this.#say({ method: 'reply', id, status: { code: 200, status: 'OK' }, ...more }, payload);
  /**
   * Two statuses go out: the frame's own stays 200, and http_status tells how the request went. A
   * planned 503 thus arrives as an OK reply that carries 503 and "Failed".
   */
  #replyWith = (id: string, code: number, payload = {}) => {
    const status: Status = { code, status: code === 200 ? 'OK' : 'Failed' };
    this.#reply(id, { http_status: status, http_headers: {} }, payload);
  };
  #notify = (payload: object) =>
    this.#say(
      { method: 'notification', id: `N${++this.#count}`, message_type: 'twilio.sync.event' },
      payload,
    );

  #begin({ id, token }: Head) {
    try {
      this.#identity = String(this.#messaging.chatTokens.personOf(token).id);
    } catch {
      const status: Status = { code: 401, status: 'Unauthorized', errorCode: 20104 };
      return this.#reply(id, { status });
    }
    this.#stop = this.#messaging.conversations.listen({
      identity: this.#identity,
      onMessage: (message) => {
        // A message for a list that isn't followed yet is dropped here; #follow makes up for it at
        // the subscription.
        if (this.#followed.has(listOf(message.conversation))) this.#notify(toNews(message));
      },
    });
    this.#reply(id, {
      continuation_token: 'token',
      continuation_token_status: { reissued: false },
      capabilities: ['client_update'],
      init_registrations: [],
    });
  }

  async #answer(id: string, request: Asked, body: Body) {
    // This comes before #find, so a message whose request is made to fail isn't stored.
    const trouble = await this.#service.troubleOf(request);
    if (trouble) return this.#replyWith(id, trouble);
    const answer = this.#find(request, body);
    this.#replyWith(id, answer ? 200 : 404, answer);
    // Comes after the reply, so that the SDK has the answer to its request before the news.
    if (body.action === 'establish') this.#follow(body);
  }

  /** First comes what was missed. */
  #follow({ requests = [], correlation_id }: Body) {
    for (const { object_sid: list, last_event_id: known } of requests) {
      this.#followed.add(list);
      const conversation = this.#conversations.find((one) => listOf(one) === list);
      // Event ids run one ahead of indexes: with last_event_id 2, messages 0 and 1 are known and
      // those from index 2 on are sent. A name that is no message list finds no conversation and
      // has missed nothing.
      const missed = conversation?.messages.filter(({ index }) => index >= known) ?? [];
      for (const message of missed) this.#notify(toNews(message));
    }
    const events = requests.map((one) => ({ ...one, replay_status: 'completed' }));
    const event_type = 'subscription_established';
    this.#notify({ event_type, event_protocol_version: 4, correlation_id, events });
  }

  /**
   * Undefined becomes a 404, while the empty object at the end is a 200 for whatever has no branch
   * here. Conversations are looked for among the user's own, by sid or unique name.
   */
  #find({ method, path, params = {} }: Asked, body: Body): object | undefined {
    const find = (key: string) =>
      this.#conversations.find(({ sid, uniqueName }) => sid === key || uniqueName === key);

    // "/v3/Lists/CH1.messages/Items" gives Lists, CH1.messages and /Items, so #read returns items.
    // Without /Items it gets no params and describes the list itself.
    const [, kind, name, items] =
      /^\/v3\/(Maps|Lists|Documents)\/([^/]+)(\/Items)?/.exec(path) ?? [];
    if (kind) return this.#read(kind, name, items ? params : undefined);
    if (path.endsWith('/Configuration')) return { identity: this.#identity, ...CONFIGURATION };
    if (path === '/mine') {
      return { conversations: this.#conversations.map(toEntry), meta: { next_token: null } };
    }
    if (path.startsWith('/mine/')) {
      const found = find(decodeURIComponent(path.slice('/mine/'.length)));
      return found && toEntry(found);
    }
    const [, room] = /^\/all\/([^/]+)\/Messages$/.exec(path) ?? [];
    const conversation = room && find(room);
    if (conversation && /post/i.test(method)) {
      // The author is the identity from the token, not something the request states. Attributes
      // arrive as JSON text and are stored parsed; toItem makes text of them again.
      const { sid, index } = this.#messaging.conversations.add(conversation, {
        author: this.#identity,
        body: body.body ?? null,
        mediaSid: body.media_sids?.[0] ?? null,
        attributes: JSON.parse(body.attributes ?? '{}'),
      });
      return { sid, index };
    }
    if (path.endsWith('/Subscriptions')) {
      return { max_batch_size: 100, estimated_delivery_in_ms: 20_000 };
    }
    return {};
  }

  /** Of a list, a map or a document: what it is or, given `params`, its items. */
  #read(kind: string, name: string, params?: Record<string, string>) {
    // The dot keeps CH1 from fitting "CH10.messages".
    const conversation = this.#conversations.find(({ sid }) => name.startsWith(`${sid}.`));
    const messages = kind === 'Lists' ? (conversation?.messages ?? []).map(toItem) : [];
    if (params && name === 'me') {
      const own: Record<string, string> = { friendlyName: this.#identity, attributes: '{}' };
      const { Key: key } = params;
      return {
        items: key in own ? [{ key, data: { value: own[key] }, revision: '1' }] : [],
        meta: {},
      };
    }
    if (params) {
      const isBack = params.Order === 'desc';
      const from = params.From === undefined ? undefined : Number(params.From);
      const reach = params.Bounds === 'exclusive' ? 1 : 0;
      // With messages 0 to 4, From 3, desc and exclusive, reach is 1 and the indexes 2, 1, 0
      // remain; without exclusive it would begin at 3. Without From the page begins at the end
      // that Order chooses.
      const wanted = (isBack ? messages.toReversed() : messages).filter(
        ({ index }) =>
          from === undefined || (isBack ? index <= from - reach : index >= from + reach),
      );
      const size = Number(params.PageSize ?? 50);
      const next_token = wanted.length > size ? 'next' : null;
      return { items: wanted.slice(0, size), meta: { next_token } };
    }
    const url = `https://cds.us1.twilio.com/v3/${kind}/${name}`;
    const now = new Date().toISOString();
    const { sid, uniqueName, friendlyName, dateCreated, dateUpdated } = conversation ?? {};
    return {
      sid: name,
      unique_name: name,
      url,
      links: { items: `${url}/Items` },
      revision: '1',
      last_event_id: messages.at(-1)?.last_event_id ?? 0,
      date_created: now,
      date_updated: now,
      date_expires: null,
      created_by: 'system',
      ...(kind === 'Documents' && {
        data: {
          ...{ sid, uniqueName, friendlyName, dateCreated, dateUpdated },
          attributes: '{}',
          createdBy: 'system',
          messages: `${sid}.messages`,
          roster: `${sid}.roster`,
        },
      }),
    };
  }
}
