import { Platform } from 'react-native';
import {
  createFormData,
  createFormDataAndroidSpecial,
  createFormDataFromArray,
  createFormDataWithImageArrays,
} from './formData';
import { appendFile } from './formPart.web';

const picture = (name: string) => {
  const uri = `file:///photos/${name}`;
  return { uri, path: uri, name, size: 10, width: 4, height: 3 };
};

/** Each part as "field=text" or "field=name type address". */
const partsOf = (form: FormData) =>
  Promise.all(
    Array.from(form.entries(), async ([field, value]) =>
      typeof value === 'string'
        ? `${field}=${value}`
        : `${field}=${value.name} ${value.type} ${await value.text()}`,
    ),
  );

test('writes one part per field, lists as JSON text, and leaves out what was never filled in', async () => {
  const form = createFormData({
    name: 'Ann',
    phone: null,
    company: undefined,
    paid: false,
    groups: [3, 7],
    avatar: picture('me.jpg'),
    photos: [picture('1.jpg'), picture('2.jpg')],
  });
  expect(await partsOf(form)).toEqual([
    'name=Ann',
    'phone=null',
    'paid=false',
    'groups=[3,7]',
    'avatar=me.jpg image/jpeg file:///photos/me.jpg',
    'photos=1.jpg image/jpeg file:///photos/1.jpg',
    'photos=2.jpg image/jpeg file:///photos/2.jpg',
  ]);
});

test.each([
  ['ios', 'file:///a/b/pic.PNG', 'image=pic.PNG image/png /a/b/pic.PNG'],
  ['android', 'file:///a/b/pic.PNG', 'image=pic.PNG image/png file:///a/b/pic.PNG'],
  ['android', 'content://media/42', 'image=42 image/jpeg content://media/42'],
  ['android', 'file:///a/b/', 'image=photo.jpg image/jpg file:///a/b/'],
  ['android', 'stored.png', 'image=stored.png'],
  ['android', '', 'image='],
] as const)('on %s sends the image %j as %j', async (system, image, part) => {
  jest.replaceProperty(Platform, 'OS', system);
  expect(await partsOf(createFormData({ image }))).toEqual([part]);
  jest.restoreAllMocks();
});

test('writes one part per element where the server wants lists that way', async () => {
  const record = { ids: [1, 2], none: [], note: 'x', photos: [picture('1.jpg'), 'stored.jpg'] };
  const photo = 'photos=1.jpg image/jpeg file:///photos/1.jpg';
  const plain = ['ids=1', 'ids=2', 'none=', 'note=x'];
  expect(await partsOf(createFormDataAndroidSpecial(record))).toEqual([
    ...plain,
    photo,
    'photos=stored.jpg',
  ]);
  expect(await partsOf(createFormDataWithImageArrays(record))).toEqual([
    ...plain,
    'photos=stored.jpg',
    photo,
  ]);
  expect(await partsOf(createFormDataFromArray({ images: [picture('1.jpg')] }))).toEqual([
    'image=0_1.jpg image/jpeg file:///photos/1.jpg',
  ]);
});

test('puts the file itself into the form of a browser', async () => {
  const form = new FormData();
  const uri = `data:image/jpeg;base64,${btoa('\xff\xd8 photo')}`;
  appendFile(form, 'photo', { uri, name: 'me.jpg', type: 'image/jpeg' });
  const file = form.get('photo') as File;
  expect([file.name, file.type]).toEqual(['me.jpg', 'image/jpeg']);
  expect(Array.from(new Uint8Array(await file.arrayBuffer())).slice(0, 3)).toEqual([255, 216, 32]);
});
