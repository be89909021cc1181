import { AxiosHeaders, type InternalAxiosRequestConfig } from 'axios';
import { Platform } from 'react-native';
import { config } from '@/core/config';
import { removeBuildingTypeData, setBuildingTypeData } from '@/core/session/sessionKeys';
import { startSandbox } from '@/testing/sandbox';
import { ApiService, useToken } from './ApiService';

let sandbox: ReturnType<typeof startSandbox>;
beforeEach(() => {
  sandbox = startSandbox();
});
afterEach(() => removeBuildingTypeData());

const request = (given: Partial<InternalAxiosRequestConfig>) =>
  ({
    baseURL: config.API_URL,
    headers: new AxiosHeaders(),
    ...given,
  }) as InternalAxiosRequestConfig;

test('the token goes to the platform only, and both forms of a path reach the same address', async () => {
  await setBuildingTypeData(['secret', 'Client']);
  await ApiService.get('mobile/version');
  await ApiService.get('/mobile/version');
  const [first, second] = sandbox.requests;
  expect(first.url).toBe(second.url);
  expect(first.headers.get('token')).toBe('secret');

  const elsewhere = await useToken(request({ url: 'https://elsewhere.example/files' }));
  expect(elsewhere.headers.get('token')).toBeFalsy();
});

test.each([
  ['the server’s own text', { status: 403, message: 'User deactivated' }, 'User deactivated'],
  ['nothing when it gave none', { status: 500 }, undefined],
])('a refusal gives %s', async (_, trouble, expected) => {
  sandbox.next({ path: '/api/mobile/version', ...trouble });
  await expect(ApiService.get('/mobile/version')).rejects.toBe(expected);
});

test('a request that gets no answer ends', async () => {
  sandbox.next({ path: '/api/mobile/version', hang: true });
  await expect(ApiService.get('/mobile/version', { timeout: 20 })).rejects.toBe(
    'Something went wrong.',
  );
  expect(ApiService.defaults.timeout).toBe(60_000);
});

test('uploads have longer, and name their content type on Android', async () => {
  const platform = jest.replaceProperty(Platform, 'OS', 'android');
  const upload = await useToken(request({ url: '/x', method: 'put', data: new FormData() }));
  expect(upload).toMatchObject({ timeout: 300_000 });
  expect(upload.headers.get('Content-Type')).toBe('multipart/form-data');
  platform.restore();
});
