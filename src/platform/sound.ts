import { setAudioModeAsync, useAudioPlayer, useAudioPlayerStatus } from 'expo-audio';
import { useEffect } from 'react';
import { players } from './playingSounds';

/** Is heard whatever the phone's silent switch says, and goes on when the app leaves the screen. */
const MODE = {
  playsInSilentMode: true,
  shouldPlayInBackground: true,
  interruptionMode: 'doNotMix',
} as const;

/** Plays a recording from an address. It ends with the part of the screen that uses it. */
export function useSound(address: string) {
  const player = useAudioPlayer(address, { updateInterval: 200 });
  const status = useAudioPlayerStatus(player);
  const { currentTime, duration, isLoaded } = status;
  useEffect(() => {
    players.add(player);
    return () => void players.delete(player);
  }, [player]);

  return {
    isPlaying: status.playing,
    isBuffering: status.isBuffering && status.playing,
    /** The recording could not be loaded. */
    hasFailed: Boolean(status.error),
    /** In seconds. */
    position: currentTime,
    /** In seconds; 0 until the recording is there. */
    length: isLoaded && Number.isFinite(duration) ? duration : 0,
    pause: () => player.pause(),
    /** From the beginning when it has come to its end. */
    async play() {
      await setAudioModeAsync(MODE);
      if (duration > 0 && Math.round(currentTime) >= Math.round(duration)) await player.seekTo(0);
      // Android soon ends what plays without a notice of its own. It goes with the player.
      player.setActiveForLockScreen(true, { title: 'Voicemail' });
      player.play();
    },
  };
}
