/** What a newcomer types to name the building. One of them approves new accounts by hand. */
export const communityCodes = [
  { code: 3334, buildingId: 1, manualApproval: false },
  { code: 4512, buildingId: 2, manualApproval: true },
];
