import { Badge, Box, Img, Label } from '#prefab/blocks';
import type { NodeProps } from '#prefab/node';

/** The rewards for tickets used, along a bar that can be dragged. */
export const Milestones = (props: NodeProps) => (
  <Box
    name="sc_box"
    {...props}
    components={{ ScrollView: { content: 'node:./view/nd_boxContent', horizontal: true, vertical: false } }}
  >
    <node name="view" left={0} right={0} top={0} bottom={0} components={{ Mask: {} }}>
      <node
        name="nd_boxContent"
        size={[1052, 124]}
        anchor={[0, 0.5]}
        left={0}
        components={{ PrefabUI_WuhuiProgressComponent: {} }}
      >
        <Img name="img_boxPbBg" frame="ui/bar/back" sliced size={[992, 26]} anchor={[0, 0.5]} x={0} y={-8} />
        <Img name="img_boxPb" frame="ui/bar/gold" sliced size={[992, 18]} anchor={[0, 0.5]} x={4} y={-8} />
        <node name="box" size={[96, 124]} hidden components={{ Button: {} }}>
          <node name="locked" size={[76, 76]} y={10} components={{ RotaComp2D: {} }}>
            <Img frame="game/item/bonus" size={[76, 76]} />
            <Badge name="red" right={-4} top={-4} hidden />
          </node>
          <Img name="unlocked" frame="game/item/bonusOpen" size={[76, 76]} y={10} hidden />
          <Box name="back" frame="ui/pill" size={[76, 34]} bottom={4}>
            <Label name="lb_num" text="10" size={22} width={68} />
          </Box>
        </node>
      </node>
    </node>
  </Box>
);
