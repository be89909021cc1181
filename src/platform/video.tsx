import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';

type Props = { uri: string; onError?: () => void };

/** A video with the device's own controls. It waits until the person starts it. */
export function Video({ uri, onError }: Props) {
  const player = useVideoPlayer(uri);
  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'error') onError?.();
  });
  return <VideoView player={player} contentFit="contain" style={{ flex: 1 }} />;
}
