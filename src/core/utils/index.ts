/** All tools in one place, for a test or a trial. The app's own code imports the single files. */
export { ApiService } from '@/core/api/ApiService';
export * from '@/core/links/fileLinks';
export { checkInternetConnection } from './checkInternetConnection';
export { classNames } from './classNames';
export { conditionalValidate } from './conditionalValidate';
export * from './constants';
export * from './formData';
export { NOTIFICATIONS } from './notifications';
export * from './phone';
export * from './pictures';
export { calculateTotalPrice } from './price';
export { getMaintenanceRequestStatusBackgroundColor } from './statusColor';
export * from './text';
export * from './time';
export * from './validators';
