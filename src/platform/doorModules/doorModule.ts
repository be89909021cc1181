import { NativeModules, Platform } from 'react-native';
import { device } from '../device';
import { http } from '../http';
import { settings } from '../settings';

/*
 * The locks of some vendors open only through the vendor's own module on the phone. Each has a file
 * here that says what the app asks of it; a build without the module has none. On a developer's
 * machine the setting DOOR_MODULES_URL names a sandbox that plays them all, and an iPhone with them.
 */
const url = () => (typeof settings.DOOR_MODULES_URL === 'string' ? settings.DOOR_MODULES_URL : '');

/** The system of the phone that is held to the doors. */
export const doorPhone = () => (url() ? 'ios' : Platform.OS);

async function ask(module: string, call: string, values: unknown[]) {
  const { status, text } = await http.send({
    method: 'POST',
    url: `${url()}/${module}/${call}`,
    headers: { 'Content-Type': 'application/json' },
    // Each browser is a phone of its own, and the modules keep what they have learned on it.
    body: JSON.stringify({ phone: await device.uniqueId(), values }),
    timeout: 30_000,
  });
  const { answer, message } = JSON.parse(text);
  if (status >= 400) throw new Error(message);
  return answer;
}

type Calls<Module> = { [Call in keyof Module]: (...values: never[]) => unknown };

/** Null in a build without the module. */
export function doorModule<Module extends Calls<Module>>(name: string): Module | null {
  if (!url()) return (NativeModules as Record<string, Module | undefined>)[name] ?? null;
  return new Proxy({} as Module, {
    get:
      (_, call) =>
      (...values: unknown[]) =>
        ask(name, String(call), values),
  });
}

/** Whether the simulated phone lets the app use Bluetooth; null on a real one, which is asked itself. */
export const getSimulatedBluetooth = async (): Promise<'granted' | 'blocked' | null> =>
  url() ? ask('Phone', 'getBluetooth', []) : null;
