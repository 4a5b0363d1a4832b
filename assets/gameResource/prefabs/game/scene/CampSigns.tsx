import { Badge, Box, Finger, Label } from '#prefab/blocks';
import type { Children } from '#prefab/node';

interface SignProps {
  /** Name of the group that is shown and hidden with the building. */
  name: string;
  button: string;
  text: string;
  /** Centre of the plate, relative to the centre of the camp. */
  at: [x: number, y: number];
  children?: Children;
}

/** The name plate below a building. It is also a button, easier to hit than the building. */
const Sign = ({ name, button, text, at: [x, y], children }: SignProps) => (
  <node name={name} x={x} y={y}>
    <node name={button} size={[190, 84]} components={{ Button: {} }}>
      <Plate text={text} />
      <Badge size={[38, 38]} x={82} y={26} hidden />
    </node>
    {children}
  </node>
);

const Plate = ({ text }: { text: string }) => (
  <Box name="nd_name" frame="ui/pill" size={[174, 58]}>
    <Label text={text} size={32} width={156} y={1} />
  </Box>
);

/** The name plates and buttons of the camp's buildings; the same in every landscape. */
export default (
  <node name="CampSigns">
    <Sign name="nd_ui_stage" button="btn_stage" text="副本" at={[0, 112]}>
      <Finger name="nd_fingerStage" x={30} y={80} scale={1.2} />
    </Sign>
    <Sign name="nd_ui_jiuguan" button="btn_heroSummon" text="酒馆" at={[-305, -48]}>
      <Finger name="nd_fingerJiuguan" x={30} y={80} scale={1.2} />
    </Sign>
    <Sign name="nd_ui_xunlianying" button="btn_train" text="训练营" at={[305, -52]} />
    <Sign name="nd_ui_shenxiang" button="btn_jitan" text="神像" at={[325, -398]} />
    <node name="btn_Hero" size={[210, 250]} x={-325} y={-315} components={{ Button: { pressScale: 0.97 } }}>
      <node size={[174, 58]} bottom={12}>
        <Plate text="伙伴" />
        <Badge size={[38, 38]} x={82} y={26} hidden />
        <Badge name="red2" size={[38, 38]} x={82} y={26} hidden />
      </node>
    </node>
  </node>
);
