export const packagesCarrierItems = [
  { label: 'FedEx', value: 'fedex' },
  { label: 'UPS', value: 'ups' },
  { label: 'USPS', value: 'usps' },
  { label: 'DHL', value: 'dhl' },
  { label: 'Amazon', value: 'amazon' },
  { label: 'Other', value: 'other' },
];
