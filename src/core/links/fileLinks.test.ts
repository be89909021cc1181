import { config } from '@/core/config';
import {
  getAvatarLink,
  getBuildingFileLink,
  getCustomImage,
  getEventImageLink,
  getInvoiceFile,
} from './fileLinks';

const host = 'https://app.halvardine.example';

test.each([
  [getAvatarLink('me.png'), `${host}/tolvary-avatar/avatar/me.png`],
  [getAvatarLink(''), ''],
  [getBuildingFileLink('building/7/rules.pdf'), `${host}/tolvary-building/rules.pdf`],
  [getInvoiceFile('2026/05/7.pdf'), `${host}/tolvary-invoices/2026/05/7.pdf`],
  [getEventImageLink(null), `${host}/tolvary-images/training/`],
])('%s', (link, address) => {
  expect(link).toBe(address);
});

test("keeps a development trainer's avatar, which is a full address", () => {
  const name = 'https://files.example/tolvarytrainer-sails/opt/avatar/7.png';
  expect(getAvatarLink(name)).toBe(`${host}/tolvary-avatar/avatar/7.png`);
  jest.replaceProperty(config, 'ENVIRONMENT', 'development');
  expect(getAvatarLink(name)).toBe(name);
});

test('has pictures of its own for one brand only', () => {
  expect(getCustomImage('Ostrevin', 'LogoWhite')).not.toBeNull();
  expect(getCustomImage('Other', 'LogoWhite')).toBeNull();
});
