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
