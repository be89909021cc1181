import type { LocalNotices } from './localNotices';

/**
 * In a browser a notice is a banner in the page itself: it needs no permission, and notices of this
 * kind are only shown while the app is in front of the person anyway.
 */
const SHOWN_FOR = 8000;
const handlers = new Set<(data: Record<string, string>) => void>();

const BANNER = `position:fixed;z-index:10000;top:12px;left:50%;transform:translateX(-50%);
  width:min(396px,calc(100vw - 24px));padding:12px 16px;border:0;border-radius:12px;text-align:left;
  font:15px/20px system-ui,sans-serif;color:#fff;background:#1e1e1e;cursor:pointer;
  box-shadow:0 4px 16px rgba(0,0,0,.3)`;

export const localNotices: LocalNotices = {
  async createChannel() {},

  async show({ title, body, data }) {
    const banner = document.createElement('button');
    banner.style.cssText = BANNER;
    const heading = document.createElement('strong');
    heading.textContent = title;
    const text = document.createElement('div');
    text.textContent = body;
    banner.append(heading, text);
    banner.onclick = () => {
      banner.remove();
      handlers.forEach((handler) => handler(data));
    };
    document.body.append(banner);
    setTimeout(() => banner.remove(), SHOWN_FOR);
  },

  onPress(handler) {
    handlers.add(handler);
    return () => {
      handlers.delete(handler);
    };
  },
};
