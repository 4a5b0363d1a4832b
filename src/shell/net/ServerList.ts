import { storage } from '#engine';
import type { srvMgr } from '#proto';
import { Consts } from '../launch/Consts.ts';

/** A server that the player can choose. */
export interface ServerEntry {
  /** Area and id: "S1_7". */
  key: string;
  arena: string;
  name: string;
  id: number;
  /** 1: the newest, 2: open, 3: in maintenance. */
  status: 1 | 2 | 3;
  openTime: number;
  /** Server seconds; undefined if the player has never logged in there. */
  lastLogin?: number;
}

/** The servers by area and by opening time, and the selected one. */
export class ServerList {
  /** The newest first. */
  readonly all: readonly ServerEntry[];
  readonly areas: ReadonlyMap<string, readonly ServerEntry[]>;
  private key: string;

  constructor(areas: readonly srvMgr.AllSrvInfo[]) {
    this.areas = new Map(
      areas.map(({ BlockName = '', Srvs }) => [BlockName, Srvs.map((one) => entry(BlockName, one))]),
    );
    this.all = [...this.areas.values()].flat().sort((a, b) => b.openTime - a.openTime);
    const newest = this.all[0];
    if (newest?.status === 2) newest.status = 1;
    const stored = storage.get(ServerList.storageKey);
    this.key = this.all.find(({ key }) => key === stored)?.key ?? newest?.key ?? '';
  }

  get currentKey(): string {
    return this.key;
  }

  get current(): ServerEntry | undefined {
    return this.all.find(({ key }) => key === this.key);
  }

  /** The choice is remembered for the next start. */
  choose(key: string): void {
    this.key = key;
    storage.set(ServerList.storageKey, key);
  }

  private static get storageKey(): string {
    return `${Consts.APP_CODE}curr_serverIndex`;
  }
}

function entry(arena: string, { id = 0, name = '', status = 0, openTime = 0, lastLogin }: srvMgr.Srv): ServerEntry {
  return { key: `${arena}_${id}`, arena, name, id, status: status === 0 ? 2 : 3, openTime, lastLogin };
}
