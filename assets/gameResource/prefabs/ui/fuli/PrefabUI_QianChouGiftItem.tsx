import { Card, Img, ItemIcon, Label } from '#prefab/blocks';

/** One day of the login-day gift. */
export default (
  <Card
    name="PrefabUI_QianChouGiftItem"
    quality="purple"
    size={[146, 190]}
    components={{ PrefabUI_QianChouGiftItem: {} }}
  >
    <Label name="lb_day" size={23} tone="brown" top={10} width={130} />
    <Img
      name="img_light"
      frame="ui/glow"
      size={[190, 190]}
      y={-10}
      color={0xffc02e}
      components={{ AlphaAnimComp2D: { startAlpha: 0.4, endAlpha: 1 } }}
    />
    <ItemIcon size={[112, 112]} top={48} framed counted tip />
    <node name="btn_click" size={[146, 190]} components={{ Button: {} }} />
    <node name="img_gotReward" size={[112, 112]} top={48}>
      <Img name="img_mask" frame="ui/white" size={[104, 104]} color={0x1a1230} opacity={120} />
      <Img frame="ui/sign/tick" size={[66, 66]} />
    </node>
  </Card>
);
