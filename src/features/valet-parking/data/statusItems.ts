/** As the filters and the cards name them. */
export const vehicleStatusItems = [
  { label: 'Checked In', value: 'checked-in' },
  { label: 'Checked Out', value: 'checked-out' },
  { label: 'Requested', value: 'requested' },
  { label: 'In Progress', value: 'in-progress' },
  { label: 'Arrived', value: 'arrived' },
];
