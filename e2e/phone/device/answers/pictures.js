/* Photos, documents and videos. */
const { add, bytesOf, commands, granted, later, note, nothing, write } = phone;

/** A picture of one dot. Each is a file of its own, also one that is made of another. */
const DOT =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg==';
let pictures = 0;
const newPicture = (folder, ending = 'png', time = Date.now()) => {
  const uri = `file:///data/user/0/app/cache/${folder}/${Date.now()}-${++pictures}.${ending}`;
  write(uri, bytesOf(DOT), time);
  return { uri, width: 1, height: 1 };
};
const newPhoto = () => ({
  ...newPicture('ImagePicker'),
  type: 'image',
  mimeType: 'image/png',
  fileName: 'photo.png',
});

/**
 * What becomes of the next photos: "at once", "canceled", so many milliseconds until one has come from the
 * cloud, or "ended": Android ends the app behind the camera, which goes on and takes its photo.
 */
let fate = 'at once';
commands.photos = (next) => void (fate = next);
async function getPhoto() {
  if (fate === 'canceled') return { canceled: true, assets: null };
  if (typeof fate === 'number') await new Promise((resolve) => later(resolve, fate));
  const assets = [newPhoto()];
  return fate === 'ended' ? new Promise(() => {}) : { canceled: false, assets };
}

/** What the person answers when the phone asks for the camera. Each question is noted. */
let camera = 'granted';
commands.camera = (answer) => void (camera = answer);
const permission = () => ({
  status: camera,
  granted: camera === 'granted',
  canAskAgain: camera === 'granted',
  expires: 'never',
});
const askForCamera = () => {
  note('asked', 'camera');
  return permission();
};
add('PermissionsAndroid', {
  requestPermission: (name) => (name.endsWith('.CAMERA') ? askForCamera().status : 'granted'),
});
add('ExponentImagePicker', {
  getCameraPermissionsAsync: permission,
  requestCameraPermissionsAsync: askForCamera,
  getPendingResultAsync: nothing,
  launchCameraAsync() {
    // Without the permission Android asks once more, and an iPhone refuses.
    if (camera !== 'granted' && !askForCamera().granted) {
      throw new Error('User rejected permissions');
    }
    return getPhoto();
  },
  launchImageLibraryAsync: getPhoto,
});
add('ExpoCamera', {
  getCameraPermissionsAsync: granted,
  requestCameraPermissionsAsync: granted,
  isModernBarcodeScannerAvailable: () => true,
  toggleRecordingAsyncAvailable: () => true,
  isDocumentScannerAvailable: () => true,
  takePicture: () => ({ ...newPicture('Camera'), format: 'png' }),
});

add('ExpoVideo', {
  isPictureInPictureSupported: () => true,
  'VideoPlayer.status': () => 'readyToPlay',
  'VideoPlayer.playing': () => false,
  'VideoPlayer.play'() {},
  'VideoPlayer.pause'() {},
});
add('ExpoDocumentPicker', {
  getDocumentAsync: () => ({
    canceled: false,
    assets: [
      {
        // What stands behind the last dot counts as the ending, and an iPhone's copy is as old as its document.
        uri: newPicture(
          'DocumentPicker',
          encodeURIComponent(' 7 – Müller [new]'),
          Date.UTC(2020, 0),
        ).uri,
        name: 'Insurance no. 7 – Müller [new]',
        mimeType: 'image/png',
        size: 70,
      },
    ],
  }),
});
const made = (module, name, ...args) => new phone.expoModules[module][name](...args);
add('ExpoImageManipulator', {
  manipulate: (uri) => made('ExpoImageManipulator', 'Context', uri),
  'Context.renderAsync': () => made('ExpoImageManipulator', 'Image'),
  'Image.saveAsync': () => newPicture('ImageManipulator'),
  'Image.width': () => 1,
  'Image.height': () => 1,
});
// A signature becomes a picture.
add('RNSVGSvgViewModule', {
  toDataURL: (tag, options, done) => void later(() => done(DOT)),
});
add('WebData', { clear: nothing });
