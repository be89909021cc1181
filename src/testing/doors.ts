import { config } from '@/core/config';
import { settings } from '@/platform/settings';
import { pageWithSettings } from '../../sandbox/main';
import { startSandbox } from './sandbox';

/** The demo community with its vendors of locks, and with the phone that opens them. */
export function startDoors() {
  const page = pageWithSettings('</title>', 'sandbox.example');
  const demo = JSON.parse(/__SETTINGS__ = (.*)<\/script>/.exec(page)![1]);
  const { API_URL, ASSETS_URL, ...vendors } = demo;
  for (const name of Object.keys(vendors)) {
    if (name in config) Object.assign(config, { [name]: vendors[name] });
  }
  settings.DOOR_MODULES_URL = vendors.DOOR_MODULES_URL;
  return startSandbox();
}

/** What somebody brings back from a vendor's own sign-in page, at this address of the sandbox. */
export async function codeFrom({ app }: ReturnType<typeof startDoors>, address: string) {
  const page = await app.request(`http://sandbox.example/sandbox/${address}redirect_uri=x`, {
    method: 'POST',
    headers: { 'content-type': 'application/x-www-form-urlencoded' },
    body: 'email=resident%40example.com&password=Welcome1',
  });
  return page.headers.get('location')!.split('code=')[1];
}
