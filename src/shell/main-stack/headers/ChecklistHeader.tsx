import { Header, type HeaderProps } from '@/components/Header';
import { useAppSelector } from '@/core/store';
import { selectCurrentlyInCheck } from '@/features/inspections-checklists/state/checklists';

/** Named after the kind of checklist that is being worked on. */
export function ChecklistHeader(props: HeaderProps) {
  const type = useAppSelector(selectCurrentlyInCheck)?.type;
  const title = type && `${type.charAt(0).toUpperCase()}${type.slice(1)} Inspection`;
  return <Header {...props} title={title} />;
}
