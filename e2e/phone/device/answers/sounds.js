/* Recordings, as expo-audio's AudioPlayer plays them. */
const { add, answers, commands, granted, http, later, native } = phone;

const isApple = native.platform === 'ios';

const players = new Set();
const statusOf = (it) => ({
  id: it.id,
  currentTime: 0,
  duration: it.state === 'ready' ? 12 : 0,
  playing: it.isPlaying,
  isLoaded: it.state === 'ready',
  isBuffering: it.state === 'buffering',
  didJustFinish: false,
  playbackState: isApple ? 'readyToPlay' : it.state,
  timeControlStatus: it.isPlaying ? 'playing' : 'paused',
  mute: false,
  loop: false,
  playbackRate: 1,
  shouldCorrectPitch: true,
  error: null,
});
const tell = (it, news) =>
  later(() => it.emit('playbackStatusUpdate', { ...statusOf(it), ...news }));
const change = (it, news) => tell(Object.assign(it, { isPlaying: false }, news));

async function load(it, { uri }) {
  change(it, { state: 'buffering' });
  const isThere =
    uri.startsWith('file:') ||
    (phone.isOnline() && (await http({ method: 'GET', url: uri, headers: {} })).status === 200);
  if (isThere) return change(it, { state: 'ready', isPlaying: it.isWanted });
  tell(it, { error: 'Source error' });
  // Android says so once, and right after that no more. An iPhone goes on waiting for it.
  if (!isApple) change(it, { state: 'idle' });
}
answers['new ExpoAudio.AudioPlayer'] = (it, source) => {
  it.id = `player-${players.size}`;
  players.add(it);
  it.release = () => players.delete(it);
  void load(it, source);
};
const want = (it, isWanted) => {
  it.isWanted = isWanted;
  if (it.state === 'ready') change(it, { isPlaying: isWanted });
};
add('ExpoAudio', {
  'AudioPlayer.currentStatus': statusOf,
  'AudioPlayer.play': (it) => want(it, true),
  'AudioPlayer.pause': (it) => want(it, false),
  'AudioPlayer.replace': load,
  'AudioPlayer.remove'() {},
  'AudioPlayer.setActiveForLockScreen'() {},
  'AudioPlayer.seekTo'() {},
  setAudioModeAsync() {},
  requestRecordingPermissionsAsync: granted,
});
/** How many recordings are heard at this moment. */
commands.sounds = () => [...players].filter(({ isPlaying }) => isPlaying).length;
