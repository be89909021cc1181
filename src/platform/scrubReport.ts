import type { Breadcrumb, Event } from '@sentry/react-native';

/**
 * What may leave the device in a crash report. Tokens, passwords, e-mail addresses, message texts
 * and push content stay here, wherever the reporting SDK may have picked them up.
 */
const ADDRESS = /\bhttps?:\/\/[^\s"'<>]+/gi;
const E_MAIL = /[^\s/"'<>=:,;()]+(?:@|%40)[^\s/"'<>=:,;()]+/gi;
/** A plain word names a place; any other part of a path may be a person's name, key or address. */
const PLAIN = /^[a-z][a-z_-]*$/i;

/** Host and path, without the query and without what a path says about a person. */
function scrubAddress(address: string) {
  const [, host = '', path = ''] = /^(https?:\/\/[^/?#]+)?([^?#]*)/i.exec(address) ?? [];
  const segments = path.split('/');
  // What follows an e-mail address in a path is the key that goes with it.
  const person = segments.findIndex((segment) => /@|%40/.test(segment));
  const kept = segments.map((segment, index) =>
    segment === '' || (PLAIN.test(segment) && (person < 0 || index < person)) ? segment : '*',
  );
  return host.replace(/\/\/.*@/, '//') + kept.join('/');
}

export const scrubText = (text: string) => text.replace(ADDRESS, scrubAddress).replace(E_MAIL, '*');

const REQUESTS = ['fetch', 'xhr', 'http'];
const LIFECYCLE = /^(app|device|sentry)\./;

/** Of the trail before an error, only requests and the life of the app itself are kept. */
export function scrubBreadcrumb(breadcrumb: Breadcrumb): Breadcrumb | null {
  const { category = '', data, timestamp, level, type } = breadcrumb;
  if (LIFECYCLE.test(category)) return { category, timestamp, level, type, data };
  if (!REQUESTS.includes(category)) return null;
  return {
    category,
    timestamp,
    level,
    type,
    data: {
      method: data?.method,
      status_code: data?.status_code,
      url: scrubAddress(String(data?.url ?? '')),
    },
  };
}

export function scrubEvent<E extends Event>(event: E): E {
  const { request, extra, server_name, ...kept } = event;
  return {
    ...kept,
    message: event.message && scrubText(event.message),
    logentry: undefined,
    transaction: event.transaction && scrubText(event.transaction),
    user: event.user && { id: event.user.id, username: event.user.username },
    exception: event.exception && {
      values: event.exception.values?.map((error) => ({
        ...error,
        value: error.value && scrubText(error.value),
      })),
    },
    breadcrumbs: event.breadcrumbs?.map(scrubBreadcrumb).filter((crumb) => crumb !== null),
    spans: event.spans?.map((span) => ({
      ...span,
      description: span.description?.split(' ').map(scrubAddress).join(' '),
      data: {},
    })),
  } as E;
}
