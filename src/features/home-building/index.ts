/* What other features place or draw. */
export { KeylessButton, useKeylessButtonRoom } from './KeylessButton';
export { getServiceIcon } from './serviceIcons';
export { CardRow, HomeCard, ProfileCard, StaffHome } from './staff/HomeCards';
