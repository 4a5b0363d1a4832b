import { bindView, type Node, tween, tweens } from '#engine';
import { playSound } from '#ui/audio';
import { showSpine } from '#ui/motion/showSpine';
import { UINodeComponent } from '#ui/panels/UINodeComponent';
import type { auto_PrefabUI_WuhuiChoujiangItem } from '#views';
import { EBalloon } from './SubActivityDanceDrawInfo.ts';

/** The scrap of a burst balloon: its angles at rest and at the burst, and the seconds between them. */
const RAG = { hangs: 35, bursts: 15, seconds: 0.15 };
/** Seconds that a burst takes. */
const BURST = 0.4;

type Done = (isNewFloor: boolean) => void;

/** A cell of the ball's draw, with its balloon. */
export class PrefabUI_WuhuiChoujiangItem extends UINodeComponent {
  private view!: auto_PrefabUI_WuhuiChoujiangItem;
  private state = EBalloon.locked;

  override onLoad(): void {
    this.view = bindView(this.node);
  }

  override onDisable(): void {
    this.unscheduleAll();
    for (const node of [this.view.img_qiu1, this.view.img_qiu2_2]) tweens.stopTarget(node);
  }

  refresh(state: EBalloon): void {
    const { img_state1, img_state2, img_state3, nd_qiu, img_qiu1, img_qiu2, img_qiu2_2, img_get, sp_normal } =
      this.view;
    this.state = state;
    img_state1.active = state === EBalloon.locked;
    img_state2.active = state === EBalloon.whole;
    img_state3.active = state === EBalloon.burst;
    nd_qiu.active = state !== EBalloon.locked;
    img_qiu1.active = state === EBalloon.whole;
    img_qiu1.setScale(1);
    img_qiu2.active = state === EBalloon.burst;
    img_qiu2_2.angle = RAG.hangs;
    img_get.active = state === EBalloon.burst;
    sp_normal.active = false;
    this.setButtonInteractable(this.node, state === EBalloon.whole);
  }

  /** Bursts the balloon; `done` then shows its reward. */
  doOpenActionNormal(effect: Node, done: Done): void {
    this.burst(effect);
    this.scheduleOnce(() => {
      effect.active = false;
      done(false);
    }, BURST);
  }

  /** Bursts the balloon as one of those left when the premium box is found. Returns whether it was still whole. */
  doOpenActionNormal2(): boolean {
    if (this.state !== EBalloon.whole) return false;
    const { sp_normal } = this.view;
    this.burst(sp_normal);
    this.scheduleOnce(() => {
      sp_normal.active = false;
    }, BURST);
    return true;
  }

  /** The balloon swells, bursts and reveals the premium box. */
  doOpenActionSuper(effect: Node, box: Node, done: Done): void {
    const { img_qiu1, img_qiu2, img_get } = this.view;
    this.refresh(EBalloon.burst);
    for (const node of [effect, box, img_qiu2, img_get]) node.active = false;
    img_qiu1.active = true;
    tween(img_qiu1)
      .to(0.3, { scaleX: 1.1, scaleY: 0.7 })
      .to(0.1, { scaleX: 1, scaleY: 0.9 })
      .call(() => {
        img_qiu1.active = false;
        img_qiu2.active = true;
        playSound('balloon_pop');
        showSpine(effect);
      })
      .delay(0.15)
      .call(() => {
        img_qiu2.active = false;
        box.active = true;
      })
      .delay(0.2)
      .call(() => {
        effect.active = false;
        done(true);
      })
      .start();
  }

  private burst(effect: Node): void {
    const { img_qiu2_2 } = this.view;
    this.refresh(EBalloon.burst);
    playSound('balloon_pop');
    tweens.stopTarget(img_qiu2_2);
    img_qiu2_2.angle = RAG.bursts;
    tween(img_qiu2_2).to(RAG.seconds, { angle: RAG.hangs }).start();
    showSpine(effect);
  }
}
