import { useState } from 'react';
import { selectBuildingFeedFlags } from '@/core/building/state';
import { selectUserRole } from '@/core/session/state';
import { useAppSelector } from '@/core/store';
import { getInboxPhoneNumber, getInboxValue, UNIFIED_INBOX } from '../data/teams';
import { useChatInboxes } from '../data/useChatInboxes';
import { useCustomInbox } from '../data/useCustomInbox';

/** Most roles work one inbox of the building; property managers see them all. */
const OWN: Partial<Record<string, string>> = {
  Staff: 'Maintenance',
  ShiftManager: 'Front Desk Concierge',
};

/** The inboxes that the user works, and the one on show. Residents have none. */
export function useInboxes() {
  const role = useAppSelector(selectUserRole) ?? '';
  const { customInboxAvailable } = useAppSelector(selectBuildingFeedFlags);
  const customName = useCustomInbox();
  const { data, error, isLoading, reload } = useChatInboxes();

  const own = OWN[role];
  const hasCustom = customInboxAvailable && customName && role !== 'Staff';
  const entries = [
    ...(data ?? []).filter(({ name }) => !own || name === own),
    ...(hasCustom ? [{ name: customName }] : []),
  ];

  // With another custom inbox there are other entries, and the choice begins anew.
  const [choice, setChoice] = useState<{ value: string; customName: string | null }>();
  const first = getInboxValue(own ?? UNIFIED_INBOX);
  const selected = choice?.customName === customName ? choice.value : first;

  return {
    inboxes: {
      names: [...(own ? [] : [UNIFIED_INBOX]), ...entries.map(({ name }) => name)],
      numberOf: (name: string) => getInboxPhoneNumber(entries, getInboxValue(name)),
      error,
      isLoading,
      reload,
    },
    selectedInboxValue: role === 'Client' ? undefined : selected,
    setSelectedInboxValue: (value: string) => setChoice({ value, customName }),
  };
}

export type Inboxes = ReturnType<typeof useInboxes>['inboxes'];
