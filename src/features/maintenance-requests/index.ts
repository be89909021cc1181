/*
 * What work orders and others place on their screens. Data comes from `api`, `state`, `records` and
 * `data`.
 */
export { CardField } from './cards/CardField';
export { MaintenanceRequestCard } from './cards/MaintenanceRequestCard';
export { RequestCardFrame } from './cards/RequestCardFrame';
export { ContactButton } from './ContactButton';
export { MaintenanceRequestImages } from './MaintenanceRequestImages';
export { OptionRow } from './OptionRow';
export { SearchList } from './SearchList';
export { StatusBadge } from './StatusBadge';
