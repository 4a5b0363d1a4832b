import { singleton } from '../events/singleton.ts';
import type { ESystem_ID } from './SystemConst.ts';

/** Which features are open. */
export class SystemManager {
  static getInstance(): SystemManager {
    return singleton(SystemManager);
  }

  parseConf(): void {}

  isOpenSystem(_id: ESystem_ID | number, _ignorePending = false): boolean {
    return true;
  }

  isClientOpenSystem(_id: ESystem_ID | number): boolean {
    return true;
  }
}
