import { FilePage, showsFiles, type FileKind } from '@/platform/filePage';
import { OpensOutside } from './OpensOutside';
import { PageView } from './PageView';

type Props = {
  uri: string;
  kind: FileKind;
  /** A link in the document was pressed. */
  onLink: (link: string) => void;
  /** Another app has taken over. */
  onLeave: () => void;
};

/** A PDF or a Word document. */
export function DocumentView({ uri, kind, onLink, onLeave }: Props) {
  if (!showsFiles(kind)) return <OpensOutside address={uri} onOpened={onLeave} />;

  const shouldOpen = (url: string, isLoaded: boolean) => {
    if (isLoaded) onLink(url);
    return !isLoaded;
  };
  return (
    <PageView Page={FilePage} uri={uri} accessibilityLabel="Document" shouldOpen={shouldOpen} />
  );
}
