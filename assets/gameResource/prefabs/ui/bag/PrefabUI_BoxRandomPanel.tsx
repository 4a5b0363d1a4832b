/*
 * Opens boxes with a random reward, as many as the stepper says. The foot of 250 leaves room for
 * stepper and button.
 */
import { Button, Stepper } from '#prefab/blocks';
import { BoxSheet, Contents, Intro } from './_Box.tsx';

export default (
  <BoxSheet
    name="PrefabUI_BoxRandomPanel"
    size={[640, 740]}
    intro={<Intro name="lb_intro_suiji" text="打开后随机获得一项奖励" />}
  >
    <Contents foot={250} />
    <Stepper name="nd_numInput" bottom={144} />
    <Button name="btn_open" kind="gold" text="打开" size={[250, 92]} bottom={32} />
  </BoxSheet>
);
