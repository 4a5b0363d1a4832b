/*
 * Fills single rows that describe a hero's star, skill stage or bullet stage, each drawn as
 * reached or locked. The caller passes the hero and the number to `refreshView`; the skill and
 * bullet rows share `drawStage`, and the bullet row adds a button that opens a tip about its
 * bonus.
 */
import { BonusManager } from '#battle/heroes/BonusManager';
import type { HeroInfo } from '#battle/heroes/HeroInfo';
import { bindView, type Node } from '#engine';
import { Language } from '#shell/text/Language';
import { UINodeComponent } from '#ui/panels/UINodeComponent';
import { ui } from '#ui/panels/ui';
import type {
  auto_PrefabUI_HeroBulletInfoItem,
  auto_PrefabUI_HeroInfoStarItem,
  auto_PrefabUI_HeroSkillInfoItem,
} from '#views';

// Standalone rows for one star or one stage of a hero. No panel contains them at present.

abstract class HeroInfoRow extends UINodeComponent {
  override onEnable(): void {
    this.reuse();
  }

  override onDisable(): void {
    this.dispose();
  }

  /**
   * Binds whichever row it gets as a skill row, so the bullet row's node must have the parts used
   * here under the same names.
   */
  protected drawStage(row: Node, stage: number, desc: string, isReached: boolean): void {
    const view = bindView<auto_PrefabUI_HeroSkillInfoItem>(row);
    this.setText(view.lb_lv, Language.getStrByStr('{lv}阶', { lv: stage }));
    this.setText(view.lb_desc, desc);
    for (const part of [view.back_blue, view.nd_unlock]) part.active = isReached;
    for (const part of [view.back_grey, view.nd_locked]) part.active = !isReached;
  }
}

export class PrefabUI_HeroInfoStarItem extends HeroInfoRow {
  refreshView(hero: HeroInfo, star: number): void {
    const view = bindView<auto_PrefabUI_HeroInfoStarItem>(this.node);
    this.setText(view.lb_star, star);
    // A hero that isn't active shows each star as locked. An active one with 3 stars has stars 1
    // to 3 open and star 4 locked.
    view.nd_locked.active = !hero.getIsActive() || hero.star < star;
  }
}

export class PrefabUI_HeroSkillInfoItem extends HeroInfoRow {
  refreshView({ skill }: HeroInfo, stage: number): void {
    this.drawStage(this.node, stage, skill.getDesc(stage), skill.lv >= stage);
  }
}

export class PrefabUI_HeroBulletInfoItem extends HeroInfoRow {
  refreshView(hero: HeroInfo, stage: number): void {
    const view = bindView<auto_PrefabUI_HeroBulletInfoItem>(this.node);
    const isUnlock = (hero.bullet?.lv ?? 0) >= stage;
    this.drawStage(this.node, stage, hero.bullet?.getDescByLv(stage) ?? '', isUnlock);
    view.btn_extends.active = grantsBonus(hero, stage);
    view.img_active.active = isUnlock;
    view.img_disable.active = !isUnlock;
    // The row can be refreshed repeatedly; without removing the earlier listener, one tap would
    // open the tip several times, also for previous heroes or stages.
    view.btn_extends.offTarget(this);
    const showBonus = (): void => {
      ui.open({ panel: 'PrefabTip_BulletAddition', data: { heroId: hero.id, bulletLv: stage, isUnlock } });
    };
    view.btn_extends.on('click', showBonus, this);
  }
}

function grantsBonus({ id, quality }: HeroInfo, stage: number): boolean {
  // Above quality 2 the bonuses sit on stages 2 and 4, the awakened bullet levels in heroForms.ts.
  // Quality 2 has one on stage 1 only if BonusManager holds an entry for the hero, and quality 1
  // has none.
  if (quality > 2) return stage === 2 || stage === 4;
  const bonus = BonusManager.getInstance().data_all.getHeroExtendsBonusInfoByHeroId(id);
  return quality === 2 && stage === 1 && Boolean(bonus);
}
