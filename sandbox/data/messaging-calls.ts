const inbox = (type: string, name: string, phone: number) => ({
  type,
  name,
  phone,
  enableSMS: phone > 0,
  recordCalls: phone > 0,
  customReplies: [
    { id: 1, title: 'On my way', message: 'Thank you for your message. Somebody is on the way.' },
  ],
});

/** By building. Only the maintenance team has a phone line. */
export const inboxes = (): Record<number, object[]> => ({
  1: [
    inbox('PMT', 'Property Management', 0),
    inbox('FDC', 'Front Desk Concierge', 0),
    inbox('MT', 'Maintenance', 13125550144),
    inbox('CUST', 'Moving Help', 0),
  ],
});
