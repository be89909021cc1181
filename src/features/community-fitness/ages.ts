import { formatDistanceToNow } from 'date-fns/formatDistanceToNow';
import { formatDistanceToNowStrict } from 'date-fns/formatDistanceToNowStrict';

/** "about 2 hours ago" */
export const ageInWords = (createdAt: number) =>
  createdAt ? `${formatDistanceToNow(createdAt)} ago` : '';

/** "2 hours ago" */
export const exactAge = (createdAt: number) =>
  createdAt ? formatDistanceToNowStrict(createdAt, { addSuffix: true }) : '';
