/** The query part of the page's address; a phone build has none. */
export const BrowserUtil = {
  getUrlParam(name: string): string | null {
    const query = globalThis.location?.search ?? '';
    return new URLSearchParams(query).get(name);
  },
};
