/*
 * Builds the rename dialog as a full-screen root with three layers: the dimming, a screen-wide
 * close button and the window itself. The window holds the name input, the price or the
 * free-of-charge text, and the two answer buttons, with the reminder hanging above its top edge.
 */
import { Box, Button, Dim, Img, Input, Label, Rich, Row, Title } from '#prefab/blocks';
import { SHOW_TYPES } from '#prefab/look';

/**
 * Serves both as the edges of a node and as its Widget settings.
 */
const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };
const POP_LAYER = 2;

/** The camp character who asks for the player's name. */
const Reminder = (
  <node name="nd_remind" size={[640, 250]} top={-330}>
    <node
      name="spine_dog"
      x={-220}
      y={-100}
      scale={0.62}
      components={{ SpineDelegateComponent: { data: 'rig:heroBigShow_1', action: 'idle' } }}
    />
    <Box frame="ui/sheet" size={[420, 180]} x={96} y={26}>
      <Label
        text="您还没有修改名字，赶紧给自己取一个响亮的名字吧！"
        size={25}
        tone="brown"
        width={376}
        lineHeight={36}
        wrap
        y={30}
      />
      <Rich
        text="后续仍可以在<color=#FF3D00>角色信息界面</color>修改"
        size={21}
        tone="soft"
        align="center"
        width={386}
        y={-54}
      />
    </Box>
  </node>
);

/**
 * The close button comes before Panel, and Panel blocks input, so a tap inside the window doesn't
 * fall through and close it. A pressScale of 1 keeps the screen-wide button from shrinking under
 * the finger. The price row and lb_free share almost the same place, at 194 and 202, and neither
 * starts hidden.
 */
export default (
  <node
    name="PrefabUI_PlayerNameChangePanel"
    size={[750, 1625]}
    components={{
      Widget: WHOLE,
      BlockInput: {},
      PrefabUI_PlayerNameChangePanel: { layerZIndex: POP_LAYER, showType: SHOW_TYPES.QueueShow },
    }}
  >
    <Dim />
    <node name="btn_back" {...WHOLE} components={{ Widget: WHOLE, Button: { pressScale: 1 } }} />
    <Box name="Panel" frame="ui/window" size={[620, 440]} components={{ BlockInput: {} }}>
      {Reminder}
      <Title text="修改昵称" top={-46} />
      <Input name="ed_playerName" placeholder="请输入昵称" width={500} top={96} />
      <Row name="nd_costItem" gap={8} size={[300, 54]} top={194}>
        <Img frame="itemOutLineIcon_2" size={[46, 46]} />
        <Label name="lb_costItemNum" text="300" size={30} tone="brown" />
      </Row>
      <Label name="lb_free" text="首次免费" size={28} tone="green" top={202} />
      <Row gap={30} size={[540, 96]} bottom={44}>
        <Button name="btn_no" text="取消" size={[230, 92]} />
        <Button name="btn_yes" kind="gold" text="确定" size={[230, 92]} />
      </Row>
    </Box>
    <Label name="clickToClose" text="点击空白处关闭" size={26} y={-290} />
  </node>
);
