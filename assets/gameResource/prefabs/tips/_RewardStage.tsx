import { Dim, Img, Label, Page, type PageProps, Rays, Ribbon, Scroll } from '#prefab/blocks';

/** The rewards just received: up to five in a row, more in a list. */
export const RewardStage = (props: PageProps) => (
  <Page layer="PopLayer" back={false} {...props}>
    <Dim />
    <node name="btn_back" left={0} right={0} top={0} bottom={0} components={{ Button: { pressScale: 1 } }} />
    <node name="Panel" size={[750, 700]} y={60}>
      <Img frame="ui/band" sliced size={[900, 700]} y={-30} />
      <Rays size={[640, 640]} y={250} opacity={120} speed={20} />
      <Ribbon kind="gold" text="获得奖励" font={48} size={[520, 92]} y={250} />
      <node name="content2" size={[700, 150]} />
      <Scroll name="sc" size={[690, 500]} columns={5} gap={[14, 6]} padding={[14, 0, 14, 0]} y={-20} />
      <Label name="clickToClose" text="点击空白处关闭" size={26} y={-370} />
    </node>
  </Page>
);
