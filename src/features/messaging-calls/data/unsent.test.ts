import { getDraft, recallDrafts } from '@/core/forms/drafts';
import { dropPendingAnswers } from '@/core/store';
import type { ChatMessage } from '../records';
import { keepMessage, recallUnsent } from './unsent';

test('a message that was on its way when the session ended can be sent again', async () => {
  keepMessage('10_MT', { _id: 'own-1', isPending: true } as ChatMessage);
  dropPendingAnswers();
  recallDrafts();
  await recallUnsent('10_MT');
  expect(getDraft('chat 10_MT: messages')).toMatchObject([{ messageStatus: 'error' }]);
});
