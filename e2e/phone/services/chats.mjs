/*
 * The vendor's own service for chats, as far as the vendor's own SDK asks it, with the conversations of
 * the demo community. The SDK talks over one web socket (frames of a head and a body) and uploads files
 * by itself.
 */
import { Buffer } from 'node:buffer';

const HOST = 'https://chat.example';

const frame = (header, payload) => {
  const body = payload === undefined ? '' : JSON.stringify(payload);
  const head = JSON.stringify({
    ...header,
    payload_type: 'application/json',
    payload_size: Buffer.byteLength(body),
  });
  return Buffer.from(`TWILSOCK V3.0 ${Buffer.byteLength(head)}\r\n${head}\r\n${body}`).toString(
    'base64',
  );
};
/** The community's server has the recordings. */
const withAddress = ({ recording, ...attributes }) => ({
  ...attributes,
  recordingUrl: `http://phone.example/tolvary-images/chat/${recording}`,
});
const parse = (base64) => {
  const text = Buffer.from(base64, 'base64').toString();
  const start = text.indexOf('\r\n') + 2;
  // Lengths count bytes; heads are plain ASCII.
  const length = Number(text.slice(0, start).split(' ')[2]);
  const body = text.slice(start + length + 2);
  return {
    header: JSON.parse(text.slice(start, start + length)),
    body: body ? JSON.parse(body) : undefined,
  };
};

export function chatService({ messaging, files }) {
  const { conversations } = messaging;
  const asked = [];

  const itemOf = ({ sid, index, author, body, attributes, dateCreated, mediaSid }) => ({
    index,
    revision: '1',
    last_event_id: index + 1,
    date_created: dateCreated,
    date_updated: dateCreated,
    date_expires: null,
    url: `${HOST}/items/${index}`,
    data: {
      sid,
      author,
      text: body ?? '',
      type: mediaSid ? 'media' : 'text',
      attributes: JSON.stringify(attributes?.recording ? withAddress(attributes) : attributes),
      timestamp: dateCreated,
      dateUpdated: dateCreated,
      medias: mediaSid
        ? [
            {
              sid: mediaSid,
              category: 'media',
              filename: 'photo.png',
              contentType: 'image/png',
              size: 70,
            },
          ]
        : [],
    },
  });
  const root = (url, name, more) => ({
    sid: name,
    unique_name: name,
    url,
    links: { items: `${url}/Items` },
    revision: '1',
    last_event_id: 0,
    date_created: new Date().toISOString(),
    date_updated: new Date().toISOString(),
    date_expires: null,
    created_by: 'system',
    ...more,
  });
  const entry = ({ sid, uniqueName, friendlyName, dateCreated, dateUpdated }) => ({
    conversation_sid: sid,
    sid,
    status: 'joined',
    unique_name: uniqueName,
    friendly_name: friendlyName,
    date_created: dateCreated,
    date_updated: dateUpdated,
    created_by: 'system',
    attributes: '{}',
    last_read_message_index: null,
    notification_level: 'default',
    sync_objects: {
      conversation: `${sid}.channel`,
      messages: `${sid}.messages`,
      participants: `${sid}.roster`,
    },
  });

  function answer(identity, { method, path, params = {} }, body) {
    const find = (key) =>
      conversations.listOf(identity).find(({ sid, uniqueName }) => [sid, uniqueName].includes(key));
    const [, kind, name, items] =
      /^\/v3\/(Maps|Lists|Documents)\/([^/]+)(\/Items)?/.exec(path) ?? [];
    if (kind) {
      const url = `https://cds.us1.twilio.com/v3/${kind}/${name}`;
      const conversation = find(name.split('.')[0]);
      if (kind === 'Documents') {
        const { sid, uniqueName, friendlyName, dateCreated, dateUpdated } = conversation;
        const data = {
          sid,
          uniqueName,
          friendlyName,
          dateCreated,
          dateUpdated,
          attributes: '{}',
          createdBy: 'system',
          messages: `${sid}.messages`,
          roster: `${sid}.roster`,
        };
        return root(url, name, { data });
      }
      if (!items) return root(url, name, { items: [] });
      if (name === 'me') {
        const data = { friendlyName: identity, attributes: '{}' }[params.Key];
        return {
          items: data ? [{ ...itemOf({ index: 0 }), key: params.Key, data: { value: data } }] : [],
          meta: {},
        };
      }
      const all = kind === 'Lists' ? conversation.messages.map(itemOf) : [];
      const isBack = params.Order === 'desc';
      const from = params.From === undefined ? undefined : Number(params.From);
      const isIn = ({ index }) =>
        from === undefined ||
        (params.Bounds === 'exclusive'
          ? isBack
            ? index < from
            : index > from
          : isBack
            ? index <= from
            : index >= from);
      const wanted = (isBack ? all.toReversed() : all)
        .filter(isIn)
        .slice(0, Number(params.PageSize ?? 50));
      return { items: wanted, meta: {} };
    }
    if (path.endsWith('/Configuration')) {
      return {
        identity,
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
    }
    if (path === '/mine')
      return {
        conversations: conversations.listOf(identity).map(entry),
        meta: { next_token: null },
      };
    if (path.startsWith('/mine/')) {
      const found = find(decodeURIComponent(path.slice('/mine/'.length)));
      return found && entry(found);
    }
    const [, sid] = /^\/all\/([^/]+)\/Messages$/.exec(path) ?? [];
    if (sid && /post/i.test(method)) {
      const added = conversations.add(find(sid), {
        author: identity,
        body: body.body ?? null,
        mediaSid: body.media_sids?.[0] ?? null,
        attributes: JSON.parse(body.attributes ?? '{}'),
      });
      return { sid: added.sid, index: added.index };
    }
    if (path.endsWith('/Subscriptions'))
      return { max_batch_size: 100, estimated_delivery_in_ms: 20000 };
    return {};
  }

  return {
    asked,

    /** Takes the place of a web socket. */
    connect(tell) {
      let identity;
      let stop = () => {};
      let count = 0;
      const notify = (payload) =>
        tell({
          event: 'message',
          data: frame(
            { method: 'notification', id: `N${++count}`, message_type: 'twilio.sync.event' },
            payload,
          ),
        });
      setTimeout(tell, 5, { event: 'open' });
      return {
        send(data) {
          const { header, body } = parse(data);
          const reply = (more, payload) =>
            tell({
              event: 'message',
              data: frame(
                { method: 'reply', id: header.id, status: { code: 200, status: 'OK' }, ...more },
                payload,
              ),
            });
          if (header.method === 'init') {
            identity = String(messaging.chatTokens.personOf(header.token).id);
            stop = conversations.listen({
              identity,
              onMessage(message) {
                const item = itemOf(message);
                notify({
                  event_type: 'list_item_added',
                  event_protocol_version: 4,
                  events: [
                    {
                      id: item.index + 1,
                      type: 'list_item_added',
                      list_sid: `${message.conversation.sid}.messages`,
                      item_index: item.index,
                      item_data: item.data,
                      item_revision: '1',
                      item_url: item.url,
                      date_created: item.date_created,
                      date_expires: null,
                    },
                  ],
                });
              },
            });
            reply({
              continuation_token: 'token',
              continuation_token_status: { reissued: false },
              capabilities: ['client_update'],
              init_registrations: [],
            });
          } else if (header.method === 'message') {
            const { http_request: request } = header;
            asked.push(`${request.method} ${request.path}`);
            const payload = answer(identity, request, body);
            const status = payload
              ? { code: 200, status: 'OK' }
              : { code: 404, status: 'Not found' };
            reply({ http_status: status, http_headers: {} }, payload ?? {});
            if (request.path.endsWith('/Subscriptions')) {
              const events = body.requests.map((one) => ({
                ...one,
                replay_status: 'completed',
                last_event_id: 0,
              }));
              if (body.action === 'establish')
                notify({
                  event_type: 'subscription_established',
                  event_protocol_version: 4,
                  correlation_id: body.correlation_id,
                  events,
                });
            }
          } else if (header.method !== 'reply') reply({});
        },
        close: () => stop(),
      };
    },

    /** Takes the place of the server for files; undefined for other addresses. */
    async http({ url, method, headers, body }) {
      if (!url.startsWith(HOST)) return undefined;
      asked.push(`${method} ${url}`);
      const media = (sid) => ({
        sid,
        size: 70,
        content_type: 'image/png',
        filename: 'photo.png',
        category: 'media',
        url: `${HOST}/media/${sid}`,
        links: { content: `${HOST}/media/${sid}`, content_direct_temporary: `${HOST}/photo.png` },
      });
      if (method === 'POST' && url.includes('/media?')) {
        const form = await new Response(Buffer.from(body, 'base64'), { headers }).formData();
        const file = [...form.values()].find((value) => value instanceof File);
        if (!file) return { status: 400, json: { message: 'There is no file.' } };
        return { status: 200, json: media(files.keep(file)) };
      }
      return { status: 200, json: media(url.split('/').at(-1)) };
    },
  };
}
