/*
 * Implements the prompt interface with nodes added straight to the current scene, for the time
 * before MAIN_SCENE runs. message and confirm put a dialog in a queue and return a promise that
 * its answer settles; the head of the queue is the one on screen. A dialog stays queued until it
 * is answered or handed over, so a 'scene' event can draw the head again in the new scene. Waits
 * are counted separately from dialogs. leave ends the service by dropping the listeners, the cover
 * and the box.
 */
import { BlockInput, bundles, director, instantiate, Label, Node, type Prefab, screen, tween } from '#engine';
import { Language } from '#shell/text/Language';
import { eventer } from '../events/eventer.ts';
import { type Answer, type ConfirmOptions, type MessageOptions, type Presenter, prompt } from '../prompt.ts';
import { MAIN_SCENE } from './Consts.ts';
import { MessageBox, type Question } from './MessageBox.ts';
import { plainBox } from './plainBox.ts';

/** Seconds of waiting before the loading text appears. */
const SHOW_DELAY = 2;

/**
 * answer settles the promise given to the caller. A message has no `no` text, and handOver tells
 * it from a confirmation by that.
 */
interface Dialog extends Question {
  answer: (isYes: boolean) => void;
}

/**
 * Shows dialogs, toasts and the wait cover before the panel manager exists. Dialogs are queued, and an open one
 * survives a scene change.
 */
export class LaunchPresenter implements Presenter {
  private readonly dialogs: Dialog[] = [];
  private waits = 0;
  private cover: Node | null = null;
  private box: Node | null = null;

  constructor() {
    director.events.on('scene', this.showFirst, this);
    eventer.on('showLoading', this.showLoading, this);
    eventer.on('hideLoading', this.hideLoading, this);
  }

  leave(): void {
    director.events.offTarget(this);
    eventer.offTarget(this);
    // With the count at 0, hideLoading computes max(0, 0 - 1) = 0 and destroys the cover however
    // many waits were open.
    this.waits = 0;
    this.hideLoading();
    this.box?.destroy();
    if (prompt.isReady) handOver(this.dialogs.splice(0));
  }

  get isReady(): boolean {
    return director.scene?.name === MAIN_SCENE;
  }

  open(panel: string): void {
    console.warn(`there is no interface yet to open ${panel}`);
  }

  close(): void {}

  isOpen(): boolean {
    return false;
  }

  closeAll(): void {}

  toast(text: string): void {
    const toast = addCentred(new Node('toast'));
    toast.addComponent(Label, { text, size: 34, outline: 5 });
    tween(toast)
      .delay(1.5)
      .to(0.3, { y: toast.y + 50, opacity: 0 })
      .call(() => toast.destroy())
      .start();
  }

  message(text: string, { title, ok }: MessageOptions = {}): Promise<void> {
    return new Promise((done) => this.ask({ ...question(text, title, ok), answer: () => done() }));
  }

  confirm(text: string, { title, yes, no }: ConfirmOptions = {}): Promise<Answer> {
    return new Promise((done) =>
      this.ask({
        ...question(text, title, yes),
        no: no ?? Language.getStrByStr('取消'),
        answer: (isYes) => done(isYes ? 'yes' : 'no'),
      }),
    );
  }

  showLoading(): void {
    // Overlapping waits share one cover: after two calls, one hideLoading leaves 1 and the cover
    // stays. Input is blocked at once, but the text fades in only after SHOW_DELAY, so a short
    // wait shows none.
    this.waits++;
    if (this.cover?.isValid) return;
    this.cover = addCentred(new Node('wait')).setSize(screen.size.width, screen.size.height);
    this.cover.addComponent(BlockInput);
    const label = this.cover.add(new Node('lb_wait'));
    label.opacity = 0;
    label.addComponent(Label, { text: Language.getStrByStr('加载中...'), size: 34, outline: 5 });
    tween(label).delay(SHOW_DELAY).to(0.2, { opacity: 255 }).start();
  }

  hideLoading(): void {
    this.waits = Math.max(0, this.waits - 1);
    if (this.waits === 0) this.cover?.destroy();
  }

  private ask(dialog: Dialog): void {
    this.dialogs.push(dialog);
    if (this.dialogs.length === 1) this.showFirst();
  }

  private showFirst(): void {
    const first = this.dialogs[0];
    if (!first) return;
    if (!director.scene) {
      director.run(new Node('Scene')); // the "scene" event calls this method again
      return;
    }
    // The bundle may not be loaded this early, in which case plainBox supplies the box.
    const prefab = bundles.get('launchBound')?.get<Prefab>('prefabs/MessageBox');
    this.box = addCentred(prefab ? instantiate(prefab) : plainBox());
    this.box.get(MessageBox)?.showTipBase(first, (isYes) => {
      // Removes the answered dialog before showFirst runs again, which would otherwise show it a
      // second time.
      this.dialogs.shift();
      first.answer(isYes);
      this.showFirst();
    });
  }
}

/** Passes unanswered dialogs to the current presenter. */
async function handOver(dialogs: Dialog[]): Promise<void> {
  // Each dialog is awaited before the next, and its answer settles the promise that the first
  // caller still holds.
  for (const { text, title, yes, no, answer } of dialogs) {
    if (no === undefined) await prompt.message(text, { title, ok: yes });
    answer(no === undefined || (await prompt.confirm(text, { title, yes, no })) === 'yes');
  }
}

function question(text: string, title = Language.getStrByStr('提示'), yes = Language.getStrByStr('确定')): Question {
  return { text, title, yes };
}

/** Adds a node at the centre of the screen, on top of the scene. */
function addCentred(node: Node): Node {
  const { width, height } = screen.size;
  return (director.scene ?? new Node()).add(node).setPosition(width / 2, height / 2);
}
