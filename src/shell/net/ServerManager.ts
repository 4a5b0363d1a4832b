import { singleton } from '../events/singleton.ts';

/** What the client knows about its servers. */
export class ServerManager {
  static getInstance(): ServerManager {
    return singleton(ServerManager);
  }

  /** Address of the chosen game server; every game route is this and a path under "/game/v1/". */
  gameServerIP = '';
  /** A saved run is resumed only under the same battle version. */
  battleVersion = '';

  get curServerId(): number {
    return 0;
  }

  get curServerName(): string {
    return '';
  }

  getServerName(_id: number): string {
    return '';
  }

  /** Asks for the player's state; its parts are pushed. */
  getUserInfo(_done?: () => void, _failed?: () => void): void {}

  /** Reports seconds online, watched advertisements or a taken revive. */
  reqStatistical(
    _fields: { onlineTime?: number; ADStart?: number; ADEnd?: number; ADCancel?: number; resurrection?: number },
    _done?: () => void,
  ): void {}
}
