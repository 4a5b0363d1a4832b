/*
 * Shows questions, toasts and a wait cover directly on the scene while no interface framework is
 * running. Questions sit in an array and the first one is drawn; its callback removes it, settles
 * the caller's promise and draws the next. The 'scene' event runs the same drawing step, which
 * brings back an unanswered question after a scene change and also serves one asked before any
 * scene exists. The cover follows a counter, raised and lowered by direct calls and eventer events
 * alike.
 */
import { BlockInput, bundles, director, instantiate, Label, Node, type Prefab, screen, tween } from '#engine';
import { Language } from '#shell/text/Language';
import { eventer } from '../events/eventer.ts';
import { type Answer, type ConfirmOptions, type MessageOptions, prompt, type Speaker } from '../prompt.ts';
import { MAIN_SCENE } from './Consts.ts';
import { MessageBox, type Question } from './MessageBox.ts';
import { plainBox } from './plainBox.ts';

/** Seconds of waiting before the player is told of it. */
const PATIENCE = 2;

interface Asked extends Question {
  answer: (isYes: boolean) => void;
}

/**
 * Speaks to the player until the interface framework does. Questions wait for each other, and one that is open comes
 * along into the next scene.
 */
export class LaunchSpeaker implements Speaker {
  private readonly asked: Asked[] = [];
  private waits = 0;
  private cover: Node | null = null;
  private box: Node | null = null;

  constructor() {
    director.events.on('scene', this.showFirst, this);
    eventer.on('showLoading', this.showLoading, this);
    eventer.on('hideLoading', this.hideLoading, this);
  }

  leave(): void {
    // Listeners go first, so that no later scene event draws the box again.
    director.events.offTarget(this);
    eventer.offTarget(this);
    this.waits = 0;
    this.hideLoading();
    this.box?.destroy();
    if (prompt.isReady) handOn(this.asked.splice(0));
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
    const toast = place(new Node('toast'));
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
    this.waits++;
    // The count has already risen here, so each showLoading needs its own hideLoading even when
    // the cover exists. A cover that was destroyed, for example with its scene, fails isValid and
    // is built anew.
    if (this.cover?.isValid) return;
    this.cover = place(new Node('wait')).setSize(screen.size.width, screen.size.height);
    this.cover.addComponent(BlockInput);
    const word = this.cover.add(new Node('lb_wait'));
    word.opacity = 0;
    word.addComponent(Label, { text: Language.getStrByStr('加载中...'), size: 34, outline: 5 });
    tween(word).delay(PATIENCE).to(0.2, { opacity: 255 }).start();
  }

  hideLoading(): void {
    // Without the floor at 0 a surplus call would leave -1; the next showLoading and hideLoading
    // would go to 0 and back to -1, and the cover would stay.
    this.waits = Math.max(0, this.waits - 1);
    if (this.waits === 0) this.cover?.destroy();
  }

  private ask(asked: Asked): void {
    this.asked.push(asked);
    if (this.asked.length === 1) this.showFirst();
  }

  private showFirst(): void {
    const first = this.asked[0];
    if (!first) return;
    if (!director.scene) {
      director.run(new Node('Scene')); // and comes back here
      return;
    }
    const prefab = bundles.get('launchBound')?.get<Prefab>('prefabs/MessageBox');
    this.box = place(prefab ? instantiate(prefab) : plainBox());
    this.box.get(MessageBox)?.showTipBase(first, (isYes) => {
      this.asked.shift();
      first.answer(isYes);
      this.showFirst();
    });
  }
}

/** What is still unanswered is asked by whoever speaks now. */
async function handOn(asked: Asked[]): Promise<void> {
  for (const { text, title, yes, no, answer } of asked) {
    // Only a plain message lacks `no`, because confirm fills in a default. It is passed on as a
    // message and then answered with true.
    if (no === undefined) await prompt.message(text, { title, ok: yes });
    answer(no === undefined || (await prompt.confirm(text, { title, yes, no })) === 'yes');
  }
}

/**
 * The defaults replace undefined only, so callers can pass on options they were not given, while
 * an empty string is kept.
 */
function question(text: string, title = Language.getStrByStr('提示'), yes = Language.getStrByStr('确定')): Question {
  return { text, title, yes };
}

/** In the middle of the screen, above everything else. */
function place(node: Node): Node {
  const { width, height } = screen.size;
  return (director.scene ?? new Node()).add(node).setPosition(width / 2, height / 2);
}
