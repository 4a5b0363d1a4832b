import { http } from '#engine';

const TIMEOUT_SECONDS = 8;

/** A plain JSON request outside the request channel. */
export const HttpHelper = {
  /** `done` receives the parsed reply, its text if it is not JSON, or false after a network error or status 401. */
  async httpGet(url: string, done: (reply: object | string | false) => void): Promise<void> {
    const headers = { 'Content-Type': 'application/json' };
    const reply = await http.send({ url, headers, seconds: TIMEOUT_SECONDS }).catch(() => null);
    if (!reply || reply.status === 401) done(false);
    else if (reply.status !== 200) console.warn('onloadend', reply.status);
    else {
      const text = new TextDecoder().decode(reply.body);
      done(HttpHelper.isJSON(text) ? JSON.parse(text) : text);
    }
  },

  /** Whether the value is the JSON text of an object or an array. */
  isJSON(text: unknown): boolean {
    try {
      return typeof text === 'string' && JSON.parse(text) instanceof Object;
    } catch {
      return false;
    }
  },
};
