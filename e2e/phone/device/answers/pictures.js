/* Photos, documents, sounds and videos. */
const { add, base64Of, files, granted, later, nothing } = phone;

// A photo is taken, or chosen, at once. Each picture is a file of its own, also one that is made of another.
const [[original, bytes]] = files;
let pictures = 0;
const newPicture = (folder) => {
  const uri = `${original.slice(0, original.lastIndexOf('/'))}/${folder}/${++pictures}.png`;
  files.set(uri, bytes);
  return { uri, width: 1, height: 1 };
};
const newPhoto = () => ({
  ...newPicture('ImagePicker'),
  type: 'image',
  mimeType: 'image/png',
  fileName: 'photo.png',
});
add('ExponentImagePicker', {
  getCameraPermissionsAsync: granted,
  requestCameraPermissionsAsync: granted,
  getPendingResultAsync: nothing,
  launchCameraAsync: () => ({ canceled: false, assets: [newPhoto()] }),
  launchImageLibraryAsync: () => ({ canceled: false, assets: [newPhoto()] }),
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
const sound = (it) => ({
  id: it.id,
  currentTime: 0,
  duration: 12,
  playing: false,
  isLoaded: true,
  isBuffering: false,
  didJustFinish: false,
  playbackState: 'ready',
  timeControlStatus: 'paused',
  mute: false,
  loop: false,
  playbackRate: 1,
  shouldCorrectPitch: true,
});
add('ExpoAudio', {
  'AudioPlayer.id': () => 'player',
  'AudioPlayer.currentStatus': sound,
  'AudioPlayer.playing': () => false,
  'AudioPlayer.play'() {},
  'AudioPlayer.pause'() {},
  'AudioPlayer.remove'() {},
  'AudioPlayer.setActiveForLockScreen'() {},
  'AudioPlayer.seekTo'() {},
  setAudioModeAsync() {},
  requestRecordingPermissionsAsync: granted,
});

add('ExpoDocumentPicker', {
  getDocumentAsync: () => ({
    canceled: false,
    assets: [
      {
        uri: newPicture('DocumentPicker').uri,
        name: 'photo.png',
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
  toDataURL: (tag, options, done) => void later(() => done(base64Of([...files.values()][0]))),
});
add('WebData', { clear: nothing });
