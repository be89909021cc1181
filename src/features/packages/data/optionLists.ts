export const packagesCarrierItems = [
  { label: 'FedEx', value: 'fedex' },
  { label: 'UPS', value: 'ups' },
  { label: 'USPS', value: 'usps' },
  { label: 'DHL', value: 'dhl' },
  { label: 'Amazon', value: 'amazon' },
  { label: 'Other', value: 'other' },
];

export const vehicleStatusItems = [
  { label: 'Checked In', value: 'checked-in' },
  { label: 'Checked Out', value: 'checked-out' },
  { label: 'Requested', value: 'requested' },
  { label: 'In Progress', value: 'in-progress' },
  { label: 'Arrived', value: 'arrived' },
];
