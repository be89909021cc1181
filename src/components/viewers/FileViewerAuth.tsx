import { useEffect, useEffectEvent } from 'react';
import { openAddress } from '@/core/links/openAddress';
import type { ScreenProps } from '@/core/navigation';
import { DocumentView } from './DocumentView';

declare module '@/core/navigation/params' {
  interface ScreenParams {
    FileViewerAuth: { uri?: string };
  }
}

/** A PDF for people who have not signed in yet, such as the terms of service. */
export function FileViewerAuth({ navigation, route }: ScreenProps<'FileViewerAuth'>) {
  const uri = route.params?.uri;

  const leave = useEffectEvent(() => navigation.goBack());
  useEffect(() => {
    if (!uri) leave();
  }, [uri]);

  if (!uri) return null;
  return (
    <DocumentView
      uri={uri}
      kind="pdf"
      onLink={(link) => void openAddress(link)}
      onLeave={() => navigation.goBack()}
    />
  );
}
