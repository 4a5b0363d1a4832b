/**
 * Where the services are reached; a build for a target sets its own. An empty address is the page's own: the local
 * server serves the game and the services together.
 */
export const hosts = {
  production: '',
  test: '',
  /** Development machines: the service's port follows the colon. */
  development: { 1: 'http://127.0.0.1:', 2: 'http://127.0.0.2:', 4: 'http://127.0.0.4:' } as Record<number, string>,
};

/** The index that stands for the public address, under which all services are reached by path. */
export const PUBLIC_HOST = 3;
