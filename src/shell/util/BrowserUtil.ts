import { copyText } from '#engine';

interface UrlParam {
  key: string;
  value: string;
}

const query = (): string => globalThis.location?.search.slice(1) ?? '';

/** The query of the page's address, and the clipboard. Without a page the query is empty. */
export const BrowserUtil = {
  /** The decoded value, or null if the parameter is missing. */
  getUrlParam: (name: string): string | null => new URLSearchParams(query()).get(name),

  /** Every parameter, not decoded. */
  getUrlParams: (): UrlParam[] =>
    (query().match(/[^&]+/g) ?? []).map((pair) => {
      const [key = '', value = ''] = pair.split('=');
      return { key, value };
    }),

  /** Replaces the query without reloading the page. */
  setUrlParam(params: string | readonly UrlParam[]): void {
    if (!globalThis.location) return;
    const address = new URL(location.href);
    address.search = typeof params === 'string' ? params : params.map(({ key, value }) => `${key}=${value}`).join('&');
    history.replaceState(history.state, '', address);
  },

  clearUrlParam: (): void => BrowserUtil.setUrlParam(''),

  /** Resolves with whether the text reached the clipboard. */
  copy: copyText,
};
