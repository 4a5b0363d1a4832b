/*
 * Opens a box whose rewards the player picks. ChooseItem replaces the plain icon that Contents
 * would otherwise use, and one column replaces its five. The foot of 220 keeps the list above the
 * hint and the button.
 */
import { Button, Label } from '#prefab/blocks';
import { BoxSheet, Contents, Intro } from './_Box.tsx';
import ChooseItem from './PrefabUI_BoxChooseItem.tsx';

export default (
  <BoxSheet
    name="PrefabUI_BoxChoosePanel"
    label="lb_names"
    size={[640, 900]}
    intro={<Intro name="lb_intro_zixuan" text="选择奖励及其数量后打开" />}
  >
    <Contents foot={220} columns={1} gap={8} padding={[10, 0, 10, 0]}>
      {ChooseItem}
    </Contents>
    <Label
      name="lb_zixuan"
      text={'可以自己选择想要的道具，打开宝箱\n即可获得！'}
      size={24}
      tone="soft"
      width={540}
      bottom={138}
      wrap
    />
    <Button name="btn_open" kind="gold" text="使用" size={[250, 92]} bottom={32} />
  </BoxSheet>
);
