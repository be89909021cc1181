import { storage } from './storage';

test('photos that wait to be sent are found when an iPhone has updated the app', async () => {
  const cacheOf = (id: string) => `/var/mobile/Containers/Data/Application/${id}/Library/Caches`;
  const photosIn = (id: string) =>
    JSON.stringify(['1.jpg', '2.jpg'].map((name) => `file://${cacheOf(id)}/${name}`));
  await storage.setItem('photos', photosIn('A1-B2'));
  Object.assign(globalThis.expo, { cacheDir: cacheOf('C3-D4') });
  expect(await storage.getItem('photos')).toBe(photosIn('C3-D4'));
});
