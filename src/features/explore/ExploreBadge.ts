import { ESystem_ID } from '#shell/data/SystemConst';
import { SystemManager } from '#shell/data/SystemManager';
import { RedBaseRule } from '#ui/badges/RedBaseRule';

/** Something waits for explorers. Nothing does until exploration is open. */
export abstract class ExploreBadge extends RedBaseRule {
  protected abstract waits(): boolean;

  protected override updateState(): void {
    this.updateVisible(SystemManager.getInstance().isOpenSystem(ESystem_ID.Explore) && this.waits());
  }
}
