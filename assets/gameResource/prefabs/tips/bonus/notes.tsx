/*
 * Exports two floating notes from one template. FloatingNote finds its label through the path
 * nd_show/txt, so renaming either node means changing that path too.
 */
import { Box, Img, Label } from '#prefab/blocks';

const POP_LAYER = 2;

/** A short text with an icon that floats away. */
const Note = ({ name, icon, text }: { name: string; icon: string; text: string }) => (
  <node name={name} y={120} components={{ FloatingNote: { layerZIndex: POP_LAYER, txt: 'node:nd_show/txt' } }}>
    <Box name="nd_show" frame="ui/toast" size={[520, 84]}>
      <Img frame={icon} size={[58, 58]} x={-150} />
      <Label name="txt" text={text} size={34} tone="gold" x={30} width={320} />
    </Box>
  </node>
);

/**
 * The notes differ only in name, icon and text; another note is one more line here.
 */
export default (
  <>
    <Note name="PrefabTip_BonusAddChoose" icon="termIcon_5" text="额外选择一项" />
    <Note name="PrefabTip_BonusAttackAdd" icon="bonusIcon_27" text="攻击力+1" />
  </>
);
