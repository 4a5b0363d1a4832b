/*
 * Gives panels a set of small helpers that read and write the texts, colours, bars and sizes of
 * their nodes. A helper takes a node or one of its components, reduces it to the node through
 * `nodeOf`, and looks up the component that it needs there. Setters do nothing for a missing
 * target, and getters return an empty text or 0. Delayed calls are kept apart from this in a list
 * of their own, so that they can be cancelled together.
 */
import {
  Button,
  type Component,
  EditBox,
  Label,
  type Node,
  ProgressBar,
  RichText,
  Sprite,
  tween,
  tweens,
} from '#engine';
import { type Disposable, dispose } from '#shell/events/Disposable';
import { time } from '#shell/net/time';
import { AsyncSpritFrame } from './AsyncSpritFrame.ts';

type Target = Node | Component | null | undefined;

/**
 * A component is told from a node by its `node` property, so a `Label` and the node that carries
 * it are the same target.
 */
const nodeOf = (target: Target): Node | null => (target ? ('node' in target ? target.node : target) : null);

/** Helpers that set texts, colours, bars and sizes. Each does nothing if the node lacks the component. */
export abstract class UINodeComponent extends AsyncSpritFrame {
  private delays: Disposable[] = [];

  setText(target: Target, text: string | number): void {
    const label = nodeOf(target)?.get(Label);
    if (label) label.text = String(text);
  }

  getTextStr(target: Target): string {
    return nodeOf(target)?.get(Label)?.text ?? '';
  }

  setTextColor(target: Target, color: number): void {
    const node = nodeOf(target);
    if (node) node.color = color;
  }

  setTextColor2(target: Target, color: number, outline: number): void {
    this.setTextColor(target, color);
    const label = nodeOf(target)?.get(Label);
    if (label) label.outlineColor = outline;
  }

  /**
   * Narrower than `setTextColor`, which colours whatever node it gets: here the node must carry a
   * `Label` or a `Sprite`.
   */
  setColor(target: Target, color: number): void {
    const node = nodeOf(target);
    if (node?.get(Label) || node?.get(Sprite)) node.color = color;
  }

  /** With `smooth` the bar animates to the value over `seconds`. */
  setProgress(
    target: Target,
    value: number,
    smooth = false,
    seconds = 0.2,
    onDone?: () => void,
    onUpdate?: (ratio: number) => void,
  ): void {
    const bar = nodeOf(target)?.get(ProgressBar);
    if (!bar) return;
    // An animation still running on this bar would go on writing `progress` over the new value.
    tweens.stopTarget(bar);
    if (smooth && seconds > 0) {
      tween(bar)
        .to(seconds, { progress: value }, { onUpdate })
        .call(() => onDone?.())
        .start();
    } else {
      // Without animation `onDone` runs before `setProgress` returns, and `onUpdate` is not
      // called.
      bar.progress = value;
      onDone?.();
    }
  }

  getProgress(target: Target): number {
    return nodeOf(target)?.get(ProgressBar)?.progress ?? 0;
  }

  setRichText(target: Target, text: string): void {
    const rich = nodeOf(target)?.get(RichText);
    if (rich) rich.text = text;
  }

  getRichTextStr(target: Target): string {
    return nodeOf(target)?.get(RichText)?.text ?? '';
  }

  setEditorBoxText(target: Target, text: string): void {
    const box = nodeOf(target)?.get(EditBox);
    if (box) box.text = text;
  }

  getEditorBoxStr(target: Target): string {
    return nodeOf(target)?.get(EditBox)?.text ?? '';
  }

  getWidth(target: Target): number {
    return nodeOf(target)?.width ?? 0;
  }

  getHeight(target: Target): number {
    return nodeOf(target)?.height ?? 0;
  }

  setWidth(target: Target, width: number, smooth = false): void {
    this.resize(nodeOf(target), { width }, smooth);
  }

  setHeight(target: Target, height: number, smooth = false): void {
    this.resize(nodeOf(target), { height }, smooth);
  }

  /** Changes only the given coordinates. */
  changePosition(target: Target, position: { x?: number; y?: number }): void {
    const node = nodeOf(target);
    // For a missing node `?.` skips the arguments too, so `node.x` is not read from null.
    node?.setPosition(position.x ?? node.x, position.y ?? node.y);
  }

  setButtonInteractable(target: Target, on: boolean): void {
    const button = nodeOf(target)?.get(Button);
    if (button) button.interactable = on;
  }

  /** Calls `work` once after `seconds`, even after the panel has closed, unless it is unscheduled. */
  scheduleOnceExtend(work: () => void, seconds: number): void {
    time.setTimeout(work, this, seconds, this.delays);
  }

  unscheduleAllCallbacksExtend(): void {
    this.delays = dispose(this.delays);
  }

  private resize(node: Node | null, size: { width?: number; height?: number }, smooth: boolean): void {
    if (!node) return;
    // The side that was not given keeps its value: `setWidth(target, 300)` on a node of 200 by 80
    // calls `setSize(300, 80)`.
    if (smooth) tween(node).to(0.2, size).start();
    else node.setSize(size.width ?? node.width, size.height ?? node.height);
  }
}
