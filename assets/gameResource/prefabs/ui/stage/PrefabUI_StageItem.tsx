/*
 * Builds the hub card for a special mode. The one prefab contains three modes stacked on the same
 * spot, and none of them starts hidden, so code must leave just the wanted one visible. The name
 * ribbon and the enter button are shared and come after the modes, which keeps them above the
 * landscape and above a locked mode's cover.
 */
import { Badge, Box, Button, Card, Img, Label } from '#prefab/blocks';
import type { Children } from '#prefab/node';
import { LandscapeView } from './_LandscapeView.tsx';

/**
 * The width fits the hub's list, which leaves 15 free on each side of 750.
 */
const SIZE: [number, number] = [720, 366];
/**
 * Leaves 14 of the gold card visible as a border on each side: (720 - 692) / 2 and (366 - 338) /
 * 2.
 */
const VIEW: [number, number] = [692, 338];

/**
 * A standing character with its shadow. Here y counts from the bottom of the view, not from its
 * centre: the default 34 becomes 34 - 169 = -135. Scaling happens around that point, so the feet
 * stay in place when the size changes. Later figures are drawn over earlier ones, so list the
 * nearest last.
 */
const Figure = ({ rig, x, y = 34, scale = 1 }: { rig: string; x: number; y?: number; scale?: number }) => (
  <node x={x} y={y - VIEW[1] / 2} scale={scale}>
    <Img frame="ui/shadow" size={[90, 24]} />
    <node components={{ SpineDelegateComponent: { data: `rig:${rig}`, action: 'idle' } }} />
  </node>
);

interface ModeProps {
  name: string;
  /**
   * Number of the picture folder for the landscape, so 3 reads from scene/3.
   */
  land: number;
  slogan: string;
  /**
   * Drawn inside the landscape, and so cropped at its edges.
   */
  figures: Children;
  /**
   * Drawn after the landscape and slogan, uncropped. A LockedCover has to be the last child to lie
   * over the lines.
   */
  children: Children;
}

/** The card of one mode: its landscape and characters, with its texts on the left. */
const Mode = ({ name, land, slogan, figures, children }: ModeProps) => (
  <node name={name} size={VIEW}>
    <LandscapeView land={land} size={VIEW}>
      {figures}
    </LandscapeView>
    <Label name="slogan" text={slogan} size={25} tone="gold" align="left" left={24} top={104} width={310} />
    {children}
  </node>
);

/**
 * A text line that code fills in, aligned with the slogan above it.
 */
const Line = ({ name, top }: { name: string; top: number }) => (
  <Label name={name} size={25} align="left" left={24} top={top} width={310} />
);

/** The cover of a locked mode. */
const LockedCover = ({
  name,
  title,
  label,
  reason,
}: {
  name: string;
  title: string;
  /**
   * Node name of the title's label, while title is its text.
   */
  label: string;
  /**
   * Node name of the label for the unlock condition, which has no text until code sets it.
   */
  reason: string;
}) => (
  <Box name={name} size={VIEW} hidden>
    <Img frame="ui/white" color={0x120d2c} opacity={170} size={VIEW} />
    <Img frame="ui/lock" size={[72, 72]} left={24} top={20} />
    <Label name={label} text={title} size={42} x={60} y={44} />
    <Label name={reason} size={28} tone="gold" x={60} y={-34} width={420} wrap lineHeight={38} />
  </Box>
);

/** A special mode in the hub. */
export default (
  <node name="PrefabUI_StageItem" size={SIZE} components={{ PrefabUI_StageItem: {} }}>
    <Card quality="gold" size={SIZE} />
    <Mode
      name="nd_dailyClear"
      land={3}
      slogan="清场获得大量金币！"
      figures={
        <>
          <Figure rig="enemy_100_1" x={-30} y={96} />
          <Figure rig="enemy_100_1" x={130} y={90} scale={1.1} />
          <Figure rig="enemy_100_1" x={44} y={34} scale={1.5} />
        </>
      }
    >
      <Line name="lb_timesleft_clear" top={156} />
      <Line name="lb_cd_clear" top={200} />
    </Mode>
    <Mode
      name="nd_tower"
      land={8}
      slogan="大量守护灵养成材料！"
      figures={<Img frame="castle" size={[250, 250]} x={50} y={10} />}
    >
      <Line name="lb_leftTower" top={156} />
      <Line name="lb_maxTowerLv" top={200} />
      <LockedCover name="nd_disableTower" title="无尽试炼" label="lb_lockTowerName" reason="lb_lockTower" />
    </Mode>
    <Mode
      name="nd_chollenge"
      land={7}
      slogan="可获得大量钻石！"
      figures={<Figure rig="enemy_2_1" x={50} y={40} scale={0.85} />}
    >
      <Line name="lb_timesleft_challange" top={156} />
      <Line name="lb_cd_challange" top={200} />
      <LockedCover name="nd_disableChollenge" title="每日挑战" label="lb_lockChollangeName" reason="lb_lockChollange" />
    </Mode>
    <Box name="name_bg" frame="ui/ribbon/purple" size={[270, 74]} left={4} top={12}>
      <Label name="lb_name" size={38} y={4} />
    </Box>
    <Button name="btn_go" kind="gold" text="进入" font={36} size={[190, 92]} right={28} bottom={24}>
      <Label name="Label" text="进入" size={38} y={4} />
      <Badge name="redPoint" right={-6} top={-6} hidden />
    </Button>
  </node>
);
