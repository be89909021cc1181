import { LoadFailure } from '@/components/LoadFailure';
import { BottomSheet } from './BottomSheet';
import type { useWebAppActions } from './useWebAppActions';
import { WebAppPage } from './WebAppPage';

type ChosenPageProps = {
  title: string;
  actions: ReturnType<typeof useWebAppActions>;
  usesCamera?: boolean;
};

/** The picker, and the page of what was chosen. */
export function ChosenPage({ title, actions, usesCamera }: ChosenPageProps) {
  const { items = [], selectedItem, hasFailed, isOpen, setSelectedItem, setIsOpen } = actions;
  return (
    <>
      {selectedItem && (
        <WebAppPage
          key={selectedItem.url}
          name={selectedItem.name}
          url={selectedItem.url}
          usesCamera={usesCamera}
        />
      )}
      {hasFailed && !selectedItem && <LoadFailure error="" onRetry={actions.reload} />}
      <BottomSheet
        title={title}
        isVisible={isOpen}
        items={items}
        selectedItem={selectedItem}
        selectItem={setSelectedItem}
        onClose={() => setIsOpen(false)}
      />
    </>
  );
}
