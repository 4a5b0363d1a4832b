import { Component } from '../core/Component.ts';
import { director } from '../core/director.ts';
import { Node } from '../core/Node.ts';
import { Camera } from '../draw/Camera.ts';
import { Label } from '../draw/Label.ts';
import { hits } from '../input/hits.ts';
import type { Touch } from '../input/Touch.ts';
import { keyboard } from '../platform/keyboard.ts';

export type EditKind = 'text' | 'password' | 'number' | 'multiline';

/** Units between the edge of the box and its text. */
const INSET = 16;
/** Opacity of the placeholder. */
const FAINT = 130;

/**
 * An editable text. Node events: 'edit-began', 'edit-changed' (text) after each change, 'edit-done' (text) when the
 * keyboard closes.
 */
export class EditBox extends Component {
  /** Maximum number of characters; 0 for no limit. */
  maxLength = 0;
  private _text = '';
  private _placeholder = '';
  private _kind: EditKind = 'text';
  private _label: Node | null = null;
  private close: (() => void) | null = null;

  get text(): string {
    return this._text;
  }

  set text(text: string) {
    this._text = this.allowed(String(text));
    this.show();
  }

  /** Shown while there is no text. */
  get placeholder(): string {
    return this._placeholder;
  }

  set placeholder(text: string) {
    this._placeholder = text;
    this.show();
  }

  get kind(): EditKind {
    return this._kind;
  }

  set kind(kind: EditKind) {
    this._kind = kind;
    this.show();
  }

  /** The node with the Label that shows the text; created automatically if not set. */
  get label(): Node | null {
    return this._label;
  }

  set label(node: Node | null) {
    this._label = node;
    this.show();
  }

  get isEditing(): boolean {
    return this.close !== null;
  }

  /** Opens the keyboard. */
  focus(): void {
    if (this.close) return;
    const { labelNode, node } = this;
    const label = labelNode.get(Label);
    const scale = node.worldScale;
    node.emit('edit-began');
    this.close = keyboard.open({
      text: this._text,
      kind: this._kind,
      bounds: () => ({
        ...Camera.screenPositionOf(labelNode, labelNode.box.x, labelNode.box.y),
        width: labelNode.width * scale.x,
        height: labelNode.height * scale.y,
      }),
      size: (label?.size ?? 28) * scale.y,
      color: labelNode.color,
      align: label?.align ?? 'left',
      change: (text) => this.change(text),
      tab: (isBackwards) => this.focusNext(isBackwards),
      done: () => this.finish(),
    });
    this.show();
  }

  /** Closes the keyboard. */
  blur(): void {
    this.close?.();
    this.finish();
  }

  /** Moves the keyboard to the next (or previous) box in tree order that a tap could reach, wrapping around. */
  focusNext(isBackwards = false): void {
    const boxes = director.scene?.getAll(EditBox).filter((box) => box === this || box.isReachable) ?? [];
    const next = boxes.at((boxes.indexOf(this) + (isBackwards ? -1 : 1)) % boxes.length);
    if (!next || next === this) return;
    this.blur();
    next.focus();
  }

  /** Focuses the box, replaces the text and closes the keyboard, as a player would. */
  type(text: string): void {
    this.focus();
    this.change(text);
    this.blur();
  }

  override onEnable(): void {
    this.node.on('touchstart', (touch: Touch) => touch.stop(), this);
    this.node.on('touchend', this.tap, this);
    this.show();
  }

  override onDisable(): void {
    this.node.offTarget(this);
    this.blur();
  }

  private get isReachable(): boolean {
    const { node } = this;
    if (!this.enabled || !director.scene) return false;
    const [top] = hits(
      director.scene,
      Camera.screenPositionOf(node, node.box.x + node.width / 2, node.box.y + node.height / 2),
    );
    return top === node;
  }

  private tap(touch: Touch): void {
    touch.stop();
    this.focus();
  }

  private finish(): void {
    if (!this.close) return;
    this.close = null;
    this.show();
    this.node.emit('edit-done', this._text);
  }

  private change(text: string): string {
    const allowed = this.allowed(text);
    if (allowed !== this._text) {
      this._text = allowed;
      this.node.emit('edit-changed', allowed);
    }
    return allowed;
  }

  private allowed(text: string): string {
    const fitting = this._kind === 'number' ? text.replace(/[^\d-]/g, '') : text;
    const letters = [...fitting];
    return this.maxLength > 0 && letters.length > this.maxLength ? letters.slice(0, this.maxLength).join('') : fitting;
  }

  private get labelNode(): Node {
    if (!this._label) {
      const { node } = this;
      this._label = node.add(new Node('lb_text').setSize(node.width - 2 * INSET, node.height));
      this._label.setPosition(node.box.x + node.width / 2, node.box.y + node.height / 2);
      this._label.addComponent(Label, { overflow: 'clamp', align: 'left', size: 28 });
    }
    return this._label;
  }

  private show(): void {
    if (!this.node?.activeInTree) return;
    const label = this.labelNode.get(Label);
    if (!label) return;
    const text = this._kind === 'password' ? '●'.repeat([...this._text].length) : this._text;
    // During editing, the page's text field is shown here instead.
    label.text = this.close ? '' : text || this._placeholder;
    this.labelNode.opacity = text || this.close ? 255 : FAINT;
  }
}
