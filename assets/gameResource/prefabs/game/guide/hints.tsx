import { Box, Img, Label, Row } from '#prefab/blocks';

/** Tutorial hints shown on the battlefield. */
export default (
  <>
    <node name="PrefabsGame_GuideShootStep1" y={-300}>
      <Box name="nd_tip" frame="ui/bubble" size={[420, 152]} y={20}>
        <Row gap={4} y={44} live>
          <Label text="按住" size={30} tone="gold" />
          <Label text="瞄准" size={30} />
        </Row>
        <Row gap={4} y={2} live>
          <Label text="拖动" size={30} tone="gold" />
          <Label text="改变发射" size={30} />
          <Label text="角度" size={30} />
        </Row>
        <Label text="松手发射" size={30} tone="gold" y={-40} />
      </Box>
      <node name="nd_fingle" y={-130}>
        <node
          components={{
            SpineDelegateComponent: { data: 'rig:shouzhi_2', action: 'idle' },
            ClipAnimation: { clips: ['clip:clips/aim'], playOnLoad: true },
          }}
        />
      </node>
    </node>

    <node name="PrefabsGame_GuideShoot2">
      <node name="nd_show" y={-540}>
        <node name="Guide">
          <node name="arrowline" size={[560, 20]} x={330}>
            {Array.from({ length: 16 }, (_dot, i) => (
              <Img frame="game/line/point" size={[20, 12]} x={34 * i - 260} />
            ))}
          </node>
        </node>
        <Box frame="ui/bubble" size={[420, 66]} x={130} y={170}>
          <Label text="使发射线与闪烁虚线重合" size={28} />
        </Box>
      </node>
    </node>

    <node name="PrefabsGame_GuideTip" components={{ Guide_Show: { txt: 'node:nd_tip/nd_tipkuang/lb_talk' } }}>
      <node name="nd_tip">
        <Box name="nd_tipkuang" frame="ui/bubble" size={[250, 62]} x={100} y={92}>
          <Img name="tips_jiacheng" frame="ui/bubble/tail" size={[36, 20]} bottom={-17} x={-80} />
          <Label name="lb_talk" size={25} width={232} />
        </Box>
      </node>
    </node>
  </>
);
