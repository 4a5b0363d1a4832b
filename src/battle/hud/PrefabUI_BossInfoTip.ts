/*
 * Shows one of two notices about a boss and closes itself on a timer. For the boss type it fills
 * in icon, name and description from the enemy table and pauses the battle under the key
 * 'introduction'; for other types only the warning part is visible. The pause is released in
 * onUIDisable rather than by the timer, so it does not depend on how the panel goes away.
 */
import { bindView } from '#engine';
import { EnemyJson } from '#shell/tables/EnemyJson';
import { Language } from '#shell/text/Language';
import { playSound } from '#ui/audio';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_BossInfoTip } from '#views';
import { GameManager } from '../core/GameManager.ts';
import { EnemyTipType } from '../levels/EnemyTipType.ts';

/** Seconds for which the warning and the introduction stay. */
const WARNING = 1.5;
const INTRODUCTION = 2;

interface BossTip {
  type: EnemyTipType;
  /** The enemy id of the boss to introduce. */
  id?: number;
  cb?: () => void;
}

/** Warns that a boss is coming, or introduces it while the battle is paused. */
export class PrefabUI_BossInfoTip extends UIBase {
  private view!: auto_PrefabUI_BossInfoTip;

  protected override onUILoad(): void {
    this.view = bindView(this.node);
  }

  override onUIOpen({ type, id = 0, cb }: BossTip): void {
    const { bossIntro, bossWarning, icon_boss, lb_bossName, lb_bossDesc } = this.view;
    const isIntro = type === EnemyTipType.boss;
    bossIntro.active = isIntro;
    bossWarning.active = !isIntro;
    playSound(isIntro ? 'bossShow' : 'jinggao');
    if (isIntro) {
      const row = EnemyJson.getData(id);
      this.setSpriteFrame(icon_boss, `enemyIcon_${id}_1`);
      this.setText(lb_bossName, Language.getStrByStr(row?.name ?? ''));
      this.setText(lb_bossDesc, Language.getStrByStr(row?.desc ?? ''));
      GameManager.getInstance()?.pauseGame('introduction');
    }
    // The panel closes before cb runs, 2 seconds after an introduction or 1.5 seconds after a
    // warning.
    this.scheduleOnce(
      () => {
        this.closeSelf();
        cb?.();
      },
      isIntro ? INTRODUCTION : WARNING,
    );
  }

  protected override onUIDisable(): void {
    // Has to use the same key as pauseGame above. It also runs after a plain warning, which paused
    // nothing.
    GameManager.getInstance()?.resumeGame('introduction');
  }
}
