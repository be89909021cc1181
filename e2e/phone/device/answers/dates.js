/* The phone's own dialogs for dates and times. */
const { add } = phone;

// Somebody chooses the next day, or an hour later.
const chosen =
  (action, later) =>
  ({ value, minimumDate = 0 }) => ({
    action,
    timestamp: Math.max(value + later, minimumDate),
    utcOffset: -new Date(value).getTimezoneOffset(),
  });
add('RNCDatePicker', { open: chosen('dateSetAction', 86_400_000), dismiss: () => false });
add('RNCTimePicker', { open: chosen('timeSetAction', 3_600_000), dismiss: () => false });
