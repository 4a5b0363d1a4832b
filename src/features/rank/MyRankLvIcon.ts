/*
 * Keeps a tier icon up to date while its node is enabled. Enabling draws the icon and subscribes
 * to the ranked match event; disabling undoes both, so the pair can repeat.
 */
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { AsyncSpritFrame } from '#ui/panels/AsyncSpritFrame';
import { RankCompetionManager } from './RankCompetionManager.ts';

/** Shows the icon of the player's tier on its child node "icon". */
export class MyRankLvIcon extends AsyncSpritFrame {
  override onEnable(): void {
    this.reuse();
    this.show();
    eventer.on(GameEvent.EVENT_REFRESH_MYRANKMATCH, this.show, this);
  }

  override onDisable(): void {
    eventer.offTarget(this);
    this.dispose();
  }

  private show(): void {
    // Tiers below 1 are drawn as tier 1, so a rankLv of 0 gives rankLvIcon_1.
    const { rankLv } = RankCompetionManager.getInstance();
    this.setSpriteFrame(this.node.child('icon'), `rankLvIcon_${Math.max(1, rankLv)}`);
  }
}
