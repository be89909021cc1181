/* What other features place or draw. */
export { KEYLESS_BUTTON_ROOM, KeylessButton } from './KeylessButton';
export { getServiceIcon } from './serviceIcons';
export { CardRow, HomeCard, ProfileCard, StaffHome } from './staff/HomeCards';
