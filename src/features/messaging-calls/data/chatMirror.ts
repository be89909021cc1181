/**
 * Beside the hosted conversations, a realtime database tells which of a building's conversations are
 * emergencies. The app isn't connected to it yet, so it knows of none.
 */
export async function getConversationEmergencyData(_buildingId: number): Promise<string[]> {
  return [];
}
