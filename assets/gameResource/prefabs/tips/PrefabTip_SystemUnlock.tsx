import { Box, Dim, Img, Label, Page, Rays, Rich } from '#prefab/blocks';

/** Announces an unlocked feature; its icon then flies to the feature's button. */
export default (
  <Page name="PrefabTip_SystemUnlock" layer="NoticeLayer" still back={false}>
    <Dim name="back" touch />
    <node name="ndShow" size={[750, 560]} y={80}>
      <Img frame="ui/band" sliced size={[900, 620]} />
      <Rays name="light" size={[600, 600]} y={20} opacity={140} speed={25} />
      <Img frame="ui/glow" size={[360, 360]} y={20} />
      <Box name="title" frame="ui/title" size={[400, 100]} y={230}>
        <Label name="lb_title" text="新功能解锁" size={46} y={4} />
      </Box>
      <Img name="icon" size={[170, 170]} y={20} />
      <Rich name="rt_name" size={40} tone="white" align="center" y={-125} />
      <Label text="点击继续" size={26} y={-240} components={{ AlphaAnimComp2D: { endAlpha: 0.35 } }} />
    </node>
    <Img name="icon_fly" size={[170, 170]} />
  </Page>
);
