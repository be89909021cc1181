import { BottomSheet } from './BottomSheet';
import { Note } from './Note';
import { LOAD_FAILED, type useWebAppActions } from './useWebAppActions';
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
      {hasFailed && !selectedItem && (
        <Note text={LOAD_FAILED} action="Try again" onPress={actions.reload} />
      )}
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
