/** Names of conversations read "RESIDENT_TEAM" or, about a maintenance request, "RESIDENT_MTRQ_ID". */

export function getChatTypeFromConversation(name: string | null | undefined) {
  if (!name) return '';
  return name.includes('MTRQ') ? 'MTRQ' : name.slice(name.indexOf('_') + 1);
}
