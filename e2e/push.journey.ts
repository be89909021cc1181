import assert from 'node:assert/strict';
import { journey, type Stage } from './journey.ts';

const FOR_RESIDENT = 'client101';
const CHAT = 'chat1';

async function send({ url }: Stage, body: object) {
  const answer = await fetch(`${url}sandbox/push/send`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ topic: FOR_RESIDENT, ...body }),
  });
  return (await answer.json()) as { delivered: number };
}

/** Signs the resident in and waits until the browser has all their topics. */
async function enter(stage: Stage) {
  await stage.open();
  const subscribed = listening(stage, (topics) => topics.includes(FOR_RESIDENT));
  await stage.signIn('resident@example.com');
  await subscribed;
}

const listening = ({ page }: Stage, isMeant: (topics: string[]) => boolean) =>
  page.waitForResponse((answer) => {
    const topics = new URL(answer.url()).searchParams.get('topics');
    return topics !== null && isMeant(topics.split(','));
  });

const title = ({ page }: Stage, name: string) => page.getByRole('heading', { name }).waitFor();

journey('a tap on a notice opens its screen, and may start the app', async (stage) => {
  const { page } = stage;
  await enter(stage);
  await send(stage, { message: { data: { isPackages: 'true' } } });
  await page.getByText('You have a new message').click();
  await title(stage, 'Packages');

  await page.goto('about:blank');
  await send(stage, { starts: true, message: { data: { checklistId: '1' } } });
  await page.goto(stage.url);
  await title(stage, 'Tasks');
  await page.goBack();
  await page.waitForURL(`${stage.url}HOME_PAGE`);
});

journey('a chat that is open brings no notices; they return when it is left', async (stage) => {
  const { page } = stage;
  const notice = page.getByText('You have a new message');
  const message = { data: { conversationSid: '1_FDC' } };
  await enter(stage);
  await send(stage, { topic: CHAT, message });
  const isReading = listening(stage, (topics) => !topics.includes(CHAT));
  await notice.click();
  await page.waitForURL(`${stage.url}ChatRoom`);
  await isReading;
  assert.equal((await send(stage, { topic: CHAT, message })).delivered, 0);

  // The way back leads over the list, which is one of the chat's pages too.
  await page.goBack();
  await page.waitForURL(`${stage.url}ChatRooms`);
  const hasLeft = listening(stage, (topics) => topics.includes(CHAT));
  await page.goBack();
  await hasLeft;
  await send(stage, { topic: CHAT, message });
  await notice.waitFor();
});
