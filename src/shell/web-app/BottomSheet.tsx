import { Note } from '@/components/Note';
import { RadioSheet } from '@/components/pickers/RadioSheet';
import { useLogOut } from '../useLogOut';
import type { WebAppItem } from './items';

type Props = {
  title: string;
  isVisible: boolean;
  items: WebAppItem[];
  selectedItem?: WebAppItem;
  selectItem: (item: WebAppItem) => void;
  onClose: () => void;
};

/** The picker of a room or a market. Only a choice closes it. */
export const BottomSheet = ({
  title,
  isVisible,
  items,
  selectedItem,
  selectItem,
  onClose,
}: Props) => (
  <RadioSheet
    title={title}
    isVisible={isVisible}
    options={items}
    idOf={({ id }) => id}
    nameOf={({ name }) => name}
    chosen={selectedItem}
    onSave={(item) => {
      selectItem(item);
      onClose();
    }}
    instead={items.length === 0 ? <NothingToChoose /> : null}
  />
);

/** Where there is nothing to save, the sheet stays open. */
const NothingToChoose = () => (
  <Note text="There is nothing to choose from yet." action="Log out" onPress={useLogOut()} />
);
