import { bindView, Component, Layout, type Node, tween } from '#engine';
import { setText } from './setText.ts';

export interface Question {
  text: string;
  title: string;
  yes: string;
  /** Label of the second button; omit it for a single button. */
  no?: string;
}

/** A message box with one or two buttons, used before the panel manager exists. */
export class MessageBox extends Component {
  showTipBase({ text, title, yes, no }: Question, answer: (yes: boolean) => void): void {
    const view = bindView<Record<'panel' | 'lb_tipTitle' | 'lb_tiptxt' | 'btn_ok' | 'btn_concel', Node>>(this.node);
    setText(view.lb_tipTitle, title);
    setText(view.lb_tiptxt, text);
    setText(view.btn_ok.child('Label') ?? view.btn_ok, yes);
    setText(view.btn_concel.child('Label') ?? view.btn_concel, no ?? '');
    view.btn_concel.active = no !== undefined;
    view.btn_ok.parent?.get(Layout)?.refresh();
    const reply = (isYes: boolean) => () => {
      this.node.destroy();
      answer(isYes);
    };
    view.btn_ok.once('click', reply(true));
    view.btn_concel.once('click', reply(false));
    view.panel.scale = 0.8;
    tween(view.panel).to(0.2, { scale: 1 }, { easing: 'backOut' }).start();
  }
}
