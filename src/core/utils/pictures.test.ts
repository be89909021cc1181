import { waitFor } from '@testing-library/react-native';
import { PermissionsAndroid, Platform } from 'react-native';
import * as flash from '@/core/flashMessage';
import { NavigationService } from '@/core/navigation';
import { photos } from '@/platform/photos';
import { storage } from '@/platform/storage';
import { launchCamera, launchImageLibrary, recoverPhoto } from './pictures';

const raw = (uri: string) => ({ uri, width: 4000, height: 3000 });
const scaled = (uri: string) => ({ ...raw(uri), path: uri, name: uri, size: 1 });
const warning = { message: 'Something went wrong', type: 'warning' };

const showMessage = jest.spyOn(flash, 'showMessage');
const pickPhotos = jest.spyOn(photos, 'pickPhotos');
const takePhoto = jest.spyOn(photos, 'takePhoto');
const scalePhoto = jest.spyOn(photos, 'scalePhoto');

beforeEach(() => {
  jest.clearAllMocks();
  scalePhoto.mockImplementation(async ({ uri }) => scaled(uri));
});

afterAll(flash.hideMessage);

test('hands the picked photos back once, in the order picked', async () => {
  pickPhotos.mockResolvedValue([raw('a'), raw('b'), raw('c')]);
  scalePhoto.mockImplementationOnce(async ({ uri }) => {
    await new Promise((resolve) => setTimeout(resolve, 10));
    return scaled(uri);
  });
  const callback = jest.fn();
  await launchImageLibrary(600, 600, callback, 6);
  expect(callback.mock.calls).toEqual([[[scaled('a'), scaled('b'), scaled('c')]]]);
});

test('says nothing after a cancel', async () => {
  pickPhotos.mockResolvedValue([]);
  takePhoto.mockResolvedValue(null);
  const callback = jest.fn();
  await launchImageLibrary(600, 600, callback);
  await launchCamera(600, 600, callback);
  expect(callback).not.toHaveBeenCalled();
  expect(showMessage).not.toHaveBeenCalled();
});

test('warns when one photo of several cannot be scaled', async () => {
  pickPhotos.mockResolvedValue([raw('a'), raw('b')]);
  scalePhoto.mockRejectedValueOnce(new Error('Broken file'));
  const callback = jest.fn();
  await launchImageLibrary(600, 600, callback, 2);
  expect(callback).not.toHaveBeenCalled();
  expect(showMessage.mock.calls).toEqual([[warning]]);
});

test('opens the camera on Android even when asking for it fails', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  jest.spyOn(PermissionsAndroid, 'request').mockRejectedValue(new Error('No screen'));
  takePhoto.mockResolvedValue(raw('a'));
  const callback = jest.fn();
  await launchCamera(200, 200, callback);
  expect(showMessage.mock.calls).toEqual([[warning]]);
  expect(callback.mock.calls).toEqual([[scaled('a')]]);
});

test('gives a photo that Android has lost behind the camera to the form that asked for it', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue('granted');
  jest.spyOn(photos, 'getLostPhoto').mockResolvedValue(raw('a'));
  const topPlace = jest.spyOn(NavigationService, 'topPlace').mockReturnValue('NewPost');
  // The app ends before the camera answers.
  takePhoto.mockReturnValue(new Promise(() => {}));
  void launchCamera(200, 200, () => {}, 'cover');
  const opened = { place: 'NewPost cover', time: expect.any(Number) };
  await waitFor(async () =>
    expect(JSON.parse((await storage.getItem('cameraScreen')) ?? '{}')).toEqual(opened),
  );

  const callback = jest.fn();
  topPlace.mockReturnValue('Packages');
  await recoverPhoto(200, 200, callback, 'cover');
  topPlace.mockReturnValue('NewPost');
  await recoverPhoto(200, 200, callback, 'last page');
  expect(callback).not.toHaveBeenCalled();
  await recoverPhoto(200, 200, callback, 'cover');
  await recoverPhoto(200, 200, callback, 'cover');
  expect(callback.mock.calls).toEqual([[scaled('a')]]);
});
