/* What chats and others place on their screens. */
export { StaffMaintenanceRequestCard } from './cards/StaffMaintenanceRequestCard';
export { StaffMaintenanceRequestPreviewCard } from './cards/StaffMaintenanceRequestPreviewCard';
export { SelectStaffModal } from './SelectStaffModal';
