import { PencilSimpleIcon } from 'phosphor-react-native/src/icons/PencilSimple';
import { TrashIcon } from 'phosphor-react-native/src/icons/Trash';
import { DropdownActions } from '@/components/DropdownActions';
import { COLOR_BLACK_800 } from '@/components/theme/tokens';

type Props = { canEdit: boolean; onEdit: () => void; onRemove: () => void };

/** The three dots of a post or a comment. Whether somebody else's may go, the server decides. */
export const OwnActions = ({ canEdit, onEdit, onRemove }: Props) => (
  <DropdownActions
    data={[
      ...(canEdit
        ? [
            {
              label: 'Edit',
              value: onEdit,
              icon: <PencilSimpleIcon size={18} color={COLOR_BLACK_800} />,
            },
          ]
        : []),
      { label: 'Remove', value: onRemove, icon: <TrashIcon size={18} color={COLOR_BLACK_800} /> },
    ]}
    onSelect={({ value }) => value()}
    dotsStyle={{ color: COLOR_BLACK_800, styles: {} }}
  />
);
