/** Host index of the public address, which serves all services by path. */
export const PUBLIC_HOST = 3;

/** Development machines by index; the service's port follows the colon. */
export const DEVELOPMENT_HOSTS: Readonly<Record<number, string>> = {
  1: 'http://127.0.0.1:',
  2: 'http://127.0.0.2:',
  4: 'http://127.0.0.4:',
};
