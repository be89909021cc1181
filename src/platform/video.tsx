import { useEvent } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useEffectEvent } from 'react';

type Props = { uri: string; onStart: () => void; onLoad: () => void; onError: () => void };

/** A video with the device's own controls. It waits until the person starts it. */
export function Video({ uri, onStart, onLoad, onError }: Props) {
  const player = useVideoPlayer(uri);
  const { status } = useEvent(player, 'statusChange', { status: player.status });
  const report = useEffectEvent(() => {
    if (status === 'loading') onStart();
    if (status === 'readyToPlay') onLoad();
    if (status === 'error') onError();
  });
  useEffect(() => report(), [status]);
  return <VideoView player={player} contentFit="contain" style={{ flex: 1 }} />;
}
