/*
 * Declares three success popups side by side in one fragment, each a Celebration with its own
 * name, artwork and description box. The first two share the burst effect, and the third shows the
 * beast on a BeastStage with the old and new rank below it. Descriptions that need rich text use a
 * Rich, while the second popup makes do with a Label.
 */
import { Box, Img, Label, Rich, Row } from '#prefab/blocks';
import { Celebration } from '../../tips/_Celebration.tsx';
import { BeastStage } from './_Beast.tsx';

/**
 * The height is a parameter because the artwork sits differently in each popup: 120 in the first,
 * 90 in the second. Both place it before the main picture, so the effect plays behind it.
 */
const Burst = ({ y }: { y: number }) => (
  <node name="spine" y={y} scale={1.6} components={{ Skeleton: { data: 'rig:fx_rankUp' } }} />
);

/**
 * The first popup lays out its light and beast itself, with the burst between them. BeastStage has
 * fixed children and leaves no place for that.
 */
export default (
  <>
    <Celebration name="PrefabUI_MythicalBeastUnlockTip" title="合成成功" size={[640, 760]}>
      <Img name="back" frame="heroQualityLight2_2" size={[460, 460]} y={130} />
      <Burst y={120} />
      <node name="icon" y={0} scale={2.4} components={{ SpineDelegateComponent: {} }} />
      <Label name="lb_name" size={42} y={-60} width={560} outline={0} />
      <Box frame="ui/inset" size={[570, 210]} bottom={44}>
        <Rich name="lb_desc" size={26} align="center" width={520} lineHeight={39} />
      </Box>
    </Celebration>

    <Celebration name="PrefabUI_JiTanUpTip" title="升阶成功" size={[620, 620]}>
      <Burst y={90} />
      <Img name="img_jitan" frame="jitanIcon_2" size={[300, 300]} y={80} />
      <Label name="lb_name" size={44} y={-106} width={560} outline={5} />
      <Box frame="ui/inset" size={[550, 100]} bottom={44}>
        <Label name="lb_desc" size={28} tone="brown" width={510} />
      </Box>
    </Celebration>

    <Celebration name="PrefabTip_BeastSkillUp" title="升阶成功" size={[640, 760]}>
      <BeastStage y={180} scale={1.8} />
      <Row gap={24} size={[460, 64]} top={386} live>
        <Label name="lb_old" text="1阶" size={36} tone="soft" />
        <Img frame="ui/sign/right" size={[44, 44]} />
        <Label name="lb_new" text="2阶" size={44} tone="orange" />
      </Row>
      <Label text="技能效果" size={28} tone="purple" top={460} />
      <Box frame="ui/inset" size={[570, 200]} bottom={44}>
        <Rich name="rt_desc" size={26} align="center" width={520} lineHeight={39} />
      </Box>
    </Celebration>
  </>
);
