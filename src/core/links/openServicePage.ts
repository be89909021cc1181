import { NavigationService, SCREEN_NAMES } from '@/core/navigation';
import { readToken } from '@/core/session/sessionKeys';
import { mayShow, toPageAddress } from './pageAddress';

/**
 * Opens a service's own web page. It may greet the person by name: the session token goes into its
 * address where that says `{token}`, but only into one that the app shows itself. A browser would
 * keep it in its history.
 */
export async function openServicePage({ link, name }: { link: string; name: string }) {
  const address = toPageAddress(link);
  const wantsToken = address.includes('{token}') && mayShow(address);
  const token = wantsToken ? await readToken().catch(() => null) : null;
  const filled = token ? address.replace(/\{token\}/i, () => encodeURIComponent(token)) : address;
  NavigationService.navigate(SCREEN_NAMES.APP_WEB_VIEWER, {
    link: filled,
    outsideLink: address,
    name,
  });
}
