import { fileURLToPath } from 'node:url';
import { journey } from './journey.ts';

const PHOTO = fileURLToPath(new URL('../sandbox/pictures/alma.png', import.meta.url));

journey('a document that waits to be sent outlives its page', async (stage) => {
  const { page } = stage;
  const openTask = async () => {
    await stage.choose('Tasks');
    await stage.button('Start Proof of insurance').click();
  };
  await stage.open();
  await stage.signIn('resident@example.com');
  await openTask();
  await stage.button('Upload: Insurance certificate').click();
  const fileWindow = page.waitForEvent('filechooser');
  await stage.button('Upload documents').click();
  await (await fileWindow).setFiles(PHOTO);
  await page.getByText('alma.png').waitFor();

  // Each start clears what nothing waits for any more.
  await stage.openTab();
  await page.reload();
  await openTask();
  await page.getByText('alma.png').waitFor();
  await stage.button('Complete').click();
  await page.getByText('and is pending approval').waitFor();
});
