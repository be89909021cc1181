import { conversations } from '../data/messaging-calls.ts';
import type { Messaging } from './messaging.ts';

const ago = (minutes: number) => new Date(Date.now() - minutes * 60_000).toISOString();

/** Everything that has been written before somebody opens the app. */
export function fill(messaging: Messaging) {
  for (const demo of conversations()) {
    const { name, messages, isNew, isUnread, closedDaysAgo, assignee } = demo;
    const resident = messaging.person(name.split('_')[0]);
    const conversation = messaging.open(name, resident);
    if (isNew) conversation.participants = new Set([String(resident.id)]);
    conversation.dateCreated = ago(messages[0].minutesAgo);
    const authors = {
      resident: String(resident.id),
      team: String(messaging.teamFor(name)[0].id),
      system: 'system',
    };
    for (const { from, text, minutesAgo, attributes, picture } of messages) {
      messaging.conversations.add(conversation, {
        author: authors[from],
        body: text,
        attributes,
        mediaSid: picture,
        dateCreated: ago(minutesAgo),
      });
    }
    const last = messages[messages.length - 1];
    messaging.mirror.set(messaging.pathOf(name), {
      updatedAt: ago(last.minutesAgo),
      responder: last.from === 'resident' ? demo.name.split('_')[1] : resident.id,
      isRead: !isUnread,
      lastMessageSenderIDfromTeam: last.from === 'system' ? null : Number(authors[last.from]),
      closedAt: closedDaysAgo === undefined ? null : ago(closedDaysAgo * 24 * 60),
      lastMessage: last.text,
      isEmergency: messages.some(({ attributes }) => attributes?.emergency),
      assignee: assignee ? String(assignee) : '',
    });
  }
}
