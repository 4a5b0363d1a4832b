/*
 * Previews a box without a button to open it. Both intro lines lie on the same spot, so one must
 * be hidden for the other to be readable.
 */
import { DeveloperTools } from '../../tips/_DeveloperTools.tsx';
import { BoxSheet, Contents, Intro } from './_Box.tsx';

export default (
  <BoxSheet
    name="PrefabUI_BoxPreView"
    size={[640, 560]}
    intro={
      <>
        <Intro name="lb_random" text="打开后随机获得一项奖励" />
        <Intro name="lb_choose" text="选择奖励及其数量后打开" />
      </>
    }
  >
    <Contents foot={36} />
    <DeveloperTools bottom={-190} />
  </BoxSheet>
);
