import { config } from '@/core/config';

/** Where a visitor pays and asks for the car. It has no scheme: phones know the host as a link. */
export const parkingLink = (ticketNumber: string) => {
  const isStaging = config.APP_NAME === 'CorvanOSStaging';
  const host = isStaging ? config.PARKING_LINK_STAGING_HOST : config.PARKING_LINK_HOST;
  return `${host}/#/parking/${ticketNumber}`;
};
