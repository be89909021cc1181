/*
 * What work orders and others place on their screens. Data comes from `api`, `state`, `records` and
 * `data`.
 */
export { CardField } from './cards/CardField';
export { MaintenanceRequestCard } from './cards/MaintenanceRequestCard';
export { RequestCardFrame } from './cards/RequestCardFrame';
export { PhotoRow as MaintenanceRequestImages } from '@/components/forms/PhotoRow';
export { StatusBadge } from './StatusBadge';
