import { journey, type Stage } from './journey.ts';

const FOR_RESIDENT = 'client101';

const send = ({ url }: Stage, body: object) =>
  fetch(`${url}sandbox/push/send`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ topic: FOR_RESIDENT, ...body }),
  });

const title = ({ page }: Stage, name: string) => page.getByRole('heading', { name }).waitFor();

journey('a tap on a notice opens its screen, and may start the app', async (stage) => {
  const { page } = stage;
  await stage.open();
  const subscribed = page.waitForResponse((answer) => answer.url().includes(FOR_RESIDENT));
  await stage.signIn('resident@example.com');
  await subscribed;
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
