import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { RedBaseRule } from '#ui/badges/RedBaseRule';

/** Base class of the exploration badges, which stay off until exploration is unlocked. */
export abstract class ExploreBadge extends RedBaseRule {
  protected abstract waits(): boolean;

  protected override updateState(): void {
    this.updateVisible(SystemManager.getInstance().isOpenSystem(ESystem_ID.Explore) && this.waits());
  }
}
