import { Bar, Box, Button, backdrop, IconButton, Img, Label, Rays, Row, Scroll } from '#prefab/blocks';
import type { Children, NodeProps } from '#prefab/node';

const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };
/** The layer of full screens, so that the map can cover the result panel. */
const SCREEN_LAYER = 1;

interface GameOverProps {
  name: string;
  /** Replaces the victory and defeat titles. */
  title?: Children;
  children: Children;
}

/** The result panel of a run, over the darkened battlefield: the title, and the mode's own content as `children`. */
export const GameOver = ({ name, title = <WonOrLost />, children }: GameOverProps) => (
  <node
    name={name}
    size={[750, 1625]}
    components={{
      Widget: WHOLE,
      BlockInput: {},
      [name]: { layerZIndex: SCREEN_LAYER, ignoreAnima: true, rewareItem: 'prefab:RewardItem' },
    }}
  >
    <node
      name="back"
      {...WHOLE}
      color={0x120d2c}
      opacity={205}
      components={{ ...backdrop(), Sprite: { frame: 'frame:ui/white' } }}
    />
    <node name="panel" size={[750, 1200]}>
      {title}
      {children}
      <Button name="btn_download" kind="night" text="下载分析" size={[170, 64]} left={16} y={560} hidden />
    </node>
  </node>
);

const WonOrLost = () => (
  <>
    <node name="title_success" y={430}>
      <Rays name="jiangli_bg" size={[760, 760]} speed={16} />
      <Img frame="trophy" size={[170, 170]} y={120} />
      <Box frame="ui/ribbon/gold" size={[560, 130]}>
        <Label name="tzcg" text="挑战成功" size={78} y={6} />
      </Box>
    </node>
    <node name="title_fail" y={430}>
      <Half name="nd_shibai1" text="挑战" x={-142} />
      <Half name="nd_shibai2" text="失败" x={142} />
    </node>
  </>
);

/** One half of the defeat title, which swings in. */
const Half = ({ name, text, x }: { name: string; text: string; x: number }) => (
  <Box name={name} frame="ui/ribbon/red" size={[290, 124]} x={x}>
    <Label text={text} size={74} y={6} />
  </Box>
);

/** The player's level and the progress to the next one. */
export const Experience = (props: NodeProps) => (
  <node name="exp" size={[600, 70]} {...props}>
    <Label name="lb_playerLvtitle" text="LV:" size={32} left={20} />
    <Label name="lb_playerLv" text="1" size={40} tone="gold" left={78} width={70} align="left" />
    <Bar name="pb_exp" kind="blue" size={[330, 36]} x={32} progress={0} />
    <Label name="lb_exp" size={24} x={32} width={300} />
    <Label name="lb_expAdd" size={32} tone="mint" right={4} align="right" width={90} />
  </node>
);

/** The rewards of the run. */
export const Rewards = (props: NodeProps) => (
  <node name="reward" size={[690, 370]} {...props}>
    <Box frame="ui/shade" size={[690, 370]} />
    <Box frame="ui/ribbon/blue" size={[300, 66]} top={-30}>
      <Label name="lb_tgjl" text="获得奖励" size={34} y={4} />
    </Box>
    <Scroll name="sc" size={[660, 310]} columns={5} gap={[12, 4]} top={44} padding={[10, 0, 10, 0]} />
  </node>
);

/** Opens the run's statistics; the panels keep it hidden. */
export const Statistics = () => (
  <IconButton name="btn_tongji" icon="bar-chart" kind="night" right={24} y={400} hidden />
);

/** The button shown after a defeat that opens the become-stronger panel. */
export const GrowStronger = (props: NodeProps) => (
  <node name="nd_goUp" size={[700, 120]} {...props}>
    <Label text="变强途径" size={28} tone="gold" y={60} />
    <Row gap={16} y={0} size={[700, 84]} live>
      <Button name="btn_hero" kind="purple" text="升级伙伴" size={[210, 80]} />
      <Button name="btn_heroSummon" kind="purple" text="酒馆招募" size={[210, 80]} />
      <Button name="btn_train" kind="purple" text="训练营升级" size={[210, 80]} />
    </Row>
  </node>
);
