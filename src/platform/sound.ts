import { setAudioModeAsync, useAudioPlayer, useAudioPlayerStatus } from 'expo-audio';
import { useEffect, useState } from 'react';
import { pauseOthers, players } from './playingSounds';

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
  const { currentTime, duration, isLoaded, playing } = status;
  // Android names an error only for a moment. What remains is a player that does nothing.
  const hasFailed = Boolean(status.error) || status.playbackState === 'idle';
  const [isAwaited, setIsAwaited] = useState(false);
  if (isAwaited && playing) setIsAwaited(false);
  useEffect(() => {
    players.add(player);
    return () => void players.delete(player);
  }, [player]);

  return {
    isPlaying: playing,
    // An iPhone goes on waiting for what it could not load.
    isBuffering: status.isBuffering && !hasFailed && (playing || isAwaited),
    /** The recording could not be loaded. */
    hasFailed,
    /** In seconds. */
    position: currentTime,
    /** In seconds; 0 until the recording is there. */
    length: isLoaded && Number.isFinite(duration) ? duration : 0,
    pause: () => player.pause(),
    /** From the beginning when it has come to its end, and loads anew what could not be loaded. */
    async play() {
      setIsAwaited(true);
      await pauseOthers(player);
      await setAudioModeAsync(MODE);
      // Its part of the screen may have gone meanwhile.
      if (!players.has(player)) return;
      const isOver = duration > 0 && Math.round(currentTime) >= Math.round(duration);
      if (hasFailed) player.replace(address);
      else if (isOver) await player.seekTo(0);
      // Android soon ends what plays without a notice of its own. It goes with the player.
      player.setActiveForLockScreen(true, { title: 'Voicemail' });
      player.play();
    },
  };
}
