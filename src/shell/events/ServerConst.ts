import type { EventsOf } from './EventsOf.ts';

/**
 * Events between the request channel, the server manager and the login screen, and the service version that this client
 * supports.
 */
export const ServerConst = {
  EVENT_NET_ERROR: 'EVENT_SERVER_ERROR',
  EVENT_OLD_TOKEN: 'EVENT_OLD_TOKEN',
  EVENT_SERVER_MAINTAINDOWN: 'EVENT_SERVER_MAINTAINDOWN',
  EVENT_LOGIN_ERROR: 'EVENT_LOGIN_ERROR',
  EVENT_SERVER_MAINTAIN: 'EVENT_SERVER_MAINTAIN',
  EVENT_GETVERSION_ERROR: 'EVENT_GETVERSION_ERROR',
  EVENT_GET_NEWTOKEN: 'EVENT_GET_NEWTOKEN',
  EVENT_NET_DO_NET_ERROR: 'EVENT_NET_DO_NET_ERROR',
  ServerVersion: 'v0.0.7',
} as const;

export type ServerEvents = EventsOf<
  Omit<typeof ServerConst, 'ServerVersion'>,
  { EVENT_LOGIN_ERROR: [message?: string]; EVENT_SERVER_MAINTAIN: [message?: string] }
> & { showLoading: [spinnerType: 1 | 2]; hideLoading: [] };
