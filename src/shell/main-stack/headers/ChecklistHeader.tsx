import { Header, type HeaderProps } from '@/components/Header';
import { useOpenChecklist } from '@/features/inspections-checklists/checklists/useOpenChecklist';

/** Named after the kind of its page's own checklist: a notice may have opened another one since. */
export function ChecklistHeader(props: HeaderProps) {
  const { checklistId } = (props.route?.params ?? {}) as { checklistId?: number };
  const type = useOpenChecklist(checklistId)?.type;
  const title = type && `${type.charAt(0).toUpperCase()}${type.slice(1)} Inspection`;
  return <Header {...props} title={title} />;
}
