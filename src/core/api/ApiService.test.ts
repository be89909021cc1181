import { Platform } from 'react-native';
import { config } from '@/core/config';
import type { Outcome } from '@/core/requests/failures';
import { removeBuildingTypeData, setBuildingTypeData } from '@/core/session/sessionKeys';
import { serverNow } from '@/core/time/clock';
import { http } from '@/platform/http';
import { network } from '@/platform/network';
import { startSandbox } from '@/testing/sandbox';
import type { Trouble } from '../../../sandbox/troubles';
import { ApiService, useToken } from './ApiService';
import { HttpClient } from './HttpClient';

let sandbox: ReturnType<typeof startSandbox>;
beforeEach(() => {
  sandbox = startSandbox();
});
afterEach(() => removeBuildingTypeData());

const request = (url: string) => ({ method: 'PUT', url, headers: {}, timeout: 1 });

test('the token goes to the platform only, and both forms of a path reach the same address', async () => {
  await setBuildingTypeData(['secret', 'Client']);
  await ApiService.get('mobile/version');
  await ApiService.get('/mobile/version');
  const [first, second] = sandbox.requests;
  expect(first.url).toBe(second.url);
  expect(first.headers.get('token')).toBe('secret');

  const elsewhere = await useToken(request('https://elsewhere.example/files'));
  expect(elsewhere.headers).toEqual({});

  // Some parsers end the host at the "@", others at the backslash before it.
  const { host } = new URL(config.API_URL);
  const odd = await useToken(request(`https://${host}\\@elsewhere.example/files`));
  expect(odd).toMatchObject({ url: `https://${host}/@elsewhere.example/files` });
});

const PATH = '/mobile/version';
const page = async () => ({ status: 200, text: '<!doctype html><p>Back soon</p>' });

test.each<[string, Omit<Trouble, 'path'>, Outcome]>([
  ['the server’s own text', { status: 403, message: 'User deactivated' }, 'refused'],
  ['its text for a breakdown that it explains', { status: 500, message: 'Busy' }, 'refused'],
  ['nothing when it gave none', { status: 500 }, 'failed'],
  ['that nothing came', { hang: true }, 'unanswered'],
])('a failure gives %s, and tells what became of it', async (_, trouble, outcome) => {
  const message = trouble.hang ? 'Something went wrong.' : (trouble.message ?? '');
  sandbox.next({ path: `/api${PATH}`, ...trouble });
  await expect(ApiService.get(PATH, { timeout: 20 })).rejects.toMatchObject({ outcome, message });
});

test.each<[string, unknown, Outcome, string]>([
  ['what is said of every breakdown is no reason', 'Internal server error', 'failed', ''],
  ['several reasons are all told', ['No name', 'No date'], 'refused', 'No name\nNo date'],
])('%s', async (_, reason, outcome, message) => {
  http.send = async () => ({ status: 500, text: JSON.stringify({ message: reason }) });
  await expect(ApiService.post(PATH)).rejects.toMatchObject({ outcome, message });
});

test('a page in place of the answer is a failure, and nothing is sent while offline', async () => {
  http.send = page;
  await expect(ApiService.get(PATH)).rejects.toMatchObject({ outcome: 'failed' });
  const offline = { isConnected: false, isInternetReachable: false };
  const getStatus = jest.spyOn(network, 'getStatus').mockResolvedValue(offline);
  await expect(ApiService.post(PATH, {})).rejects.toMatchObject({
    outcome: 'unsent',
  });
  getStatus.mockRestore();
});

test('uploads have longer, and name their content type on Android', async () => {
  const platform = jest.replaceProperty(Platform, 'OS', 'android');
  const send = jest.spyOn(http, 'send').mockImplementation(page);
  await ApiService.put(PATH, new FormData()).catch(() => {});
  expect(send.mock.calls[0][0]).toMatchObject({
    timeout: 300_000,
    headers: { 'Content-Type': 'multipart/form-data' },
  });
  platform.restore();
});

test('only good answers of the platform set the clock', async () => {
  const hour = 60 * 60_000;
  const date = new Date(Date.now() + hour).toUTCString();
  const isAhead = () => serverNow() > Date.now() + hour / 2;
  http.send = async () => ({ status: 200, text: '{}', date });
  await new HttpClient({ baseURL: 'https://locks.example/' }).get('doors');
  http.send = async () => ({ ...(await page()), date });
  await ApiService.get(PATH).catch(() => {});
  expect(isAhead()).toBe(false);
  http.send = async () => ({ status: 200, text: '{}', date });
  await ApiService.get(PATH);
  expect(isAhead()).toBe(true);
});

test('an answer that was long on its way sets no clock back', async () => {
  const [start, ahead] = [Date.now(), serverNow() - Date.now()];
  const clock = jest.spyOn(Date, 'now').mockReturnValue(start);
  http.send = async () => {
    clock.mockReturnValue(start + 30_000);
    return { status: 200, text: '{}', date: new Date(start + ahead).toUTCString() };
  };
  await ApiService.get(PATH);
  expect(serverNow()).toBe(start + 30_000 + ahead);
  clock.mockRestore();
});
