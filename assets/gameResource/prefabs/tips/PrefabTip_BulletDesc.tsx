import { Box, Img, Label } from '#prefab/blocks';
import type { NodeProps } from '#prefab/node';
import { BulletHead } from './_BulletHead.tsx';
import { Sheet } from './_Sheet.tsx';

const SIZE = [560, 124] as const;

/** A bullet effect, with an unlocked and a locked style. */
const Effect = ({ name, titled, ...rest }: NodeProps & { name: string; titled?: boolean }) => {
  const text = { size: 22, width: 530, y: titled ? -13 : 0, wrap: true, lineHeight: 27 };
  const title = { size: 28, width: 500, y: 35 };
  return (
    <node name={name} size={[...SIZE]} {...rest}>
      <Box name="img_normal" frame="ui/inset" size={[...SIZE]} />
      <Box name="img_lock" frame="ui/card/grey" size={[...SIZE]} />
      <Img name="ing_suo" frame="ui/lock" size={[38, 38]} right={14} top={12} />
      {titled && <Label name="lb_title_normal" tone="orange" {...title} />}
      {titled && <Label name="lb_title_lock" tone="soft" {...title} outline={0} />}
      <Label name="lb_desc_normal" tone="brown" {...text} />
      <Label name="lb_desc_lock" tone="soft" {...text} />
    </node>
  );
};

/** The details of a bullet in the run: its current effect, and the effects that upgrading its partner unlocks. */
export default (
  <Sheet name="PrefabTip_BulletDesc" size={[620, 540]}>
    <BulletHead>
      <Label name="lb_num" size={24} tone="soft" align="left" left={176} top={54} width={370} />
    </BulletHead>
    <node name="nd_items" size={[560, 268]} top={232}>
      <Effect name="item1" top={0} />
      <Effect name="item2" top={138} titled />
    </node>
  </Sheet>
);
