import type { LocalNotice, LocalNotices } from './localNotices';

/**
 * In a browser a notice is a banner in the page itself: it needs no permission, and notices of this
 * kind are only shown while the app is in front of the person anyway.
 */
const SHOWN_FOR = 8000;
const AT_ONCE = 3;
const handlers = new Set<(data: Record<string, string>) => void>();

/** Below the header, whose buttons stay free. */
const PLACE = `position:fixed;z-index:10000;top:calc(env(safe-area-inset-top) + 72px);left:12px;right:12px;
  display:grid;grid-template-columns:minmax(0,1fr);gap:8px;pointer-events:none`;
const BANNER = `display:flex;border-radius:12px;color:#fff;background:#1e1e1e;pointer-events:auto;
  font:15px/20px SFProDisplayRegular,system-ui;box-shadow:0 4px 16px rgba(0,0,0,.3)`;
const BUTTON = `border:0;padding:12px 16px;color:inherit;background:none;font:inherit;cursor:pointer`;
const OPEN = `${BUTTON};flex:1;min-width:0;text-align:left`;
const CLOSE = `${BUTTON};width:44px;min-height:44px;padding:0;font-size:24px`;
const BODY = `display:-webkit-box;overflow:hidden;overflow-wrap:anywhere;-webkit-box-orient:vertical;
  -webkit-line-clamp:2`;
/** Its end may be what matters: the day of a visit, say. */
const TITLE = `${BODY};font-family:SFProDisplayBold`;

function element(tag: 'div' | 'button', style: string, ...content: (string | HTMLElement)[]) {
  const made = document.createElement(tag);
  made.style.cssText = style;
  made.append(...content);
  return made;
}

let place: HTMLElement | undefined;

function getPlace() {
  if (place?.isConnected) return place;
  place = element('div', PLACE);
  place.role = 'status';
  document.body.append(place);
  return place;
}

function makeBanner({ title, body, data }: LocalNotice) {
  const open = element('button', OPEN, element('div', TITLE, title), element('div', BODY, body));
  const close = element('button', CLOSE, '×');
  close.ariaLabel = 'Close notice';
  const banner = element('div', BANNER, open, close);
  close.onclick = () => banner.remove();
  open.onclick = () => {
    banner.remove();
    handlers.forEach((handler) => handler(data));
  };
  return banner;
}

export const localNotices: LocalNotices = {
  async createChannel() {},

  /** The newest one stands on top. */
  async show(notice) {
    const banner = makeBanner(notice);
    const { children } = getPlace();
    getPlace().prepend(banner);
    if (children.length > AT_ONCE) children[AT_ONCE].remove();
    setTimeout(() => banner.remove(), SHOWN_FOR);
  },

  async clear() {
    place?.replaceChildren();
  },

  onPress(handler) {
    handlers.add(handler);
    return () => {
      handlers.delete(handler);
    };
  },
};
