/*
 * Defines three celebration windows for a hero's bullets and their bonuses in one fragment: a
 * bullet upgrade, a newly unlocked bonus and a bonus upgrade. The texts and most icons are set at
 * run time through the node names, while the stages 1阶 and 2阶 are only initial texts.
 */
import { Box, Column, Img, Label, Rich, Row } from '#prefab/blocks';
import { Celebration } from '../_Celebration.tsx';

/**
 * The icon on its background, shared by the two bonus windows. Both thus have the same node names,
 * and `y` only shifts the pair to make room for the texts.
 */
const Bonus = ({ y = 0 }: { y?: number }) => (
  <node size={[150, 150]} y={y}>
    <Img name="icon_back" frame="bonusQualityIconFangBg_2" sliced size={[150, 150]} />
    <Img name="icon" size={[116, 116]} />
  </node>
);

/**
 * In the bonus upgrade an arrow points down from rt_desc to rt_desc2, so the upper box reads as
 * before and the lower as after. The boxes, the arrow and two gaps of 8 take 96 + 40 + 100 + 16 =
 * 252 of the column's 260.
 */
export default (
  <>
    <Celebration name="PrefabUI_HeroBulletUpTip" title="子弹升级" size={[640, 600]}>
      <node size={[190, 190]} top={66}>
        <Img name="icon_bullet" size={[180, 180]} hidden />
        <Img name="icon_quality" frame="skillQuality_1" size={[186, 186]} />
        <Img name="icon_skill" size={[156, 156]} />
      </node>
      <Label name="lb_name" size={38} tone="brown" top={270} width={580} />
      <Row gap={24} size={[460, 64]} top={326} live>
        <Label name="lb_old" text="1阶" size={36} tone="soft" />
        <Img frame="ui/sign/right" size={[44, 44]} />
        <Label name="lb_new" text="2阶" size={44} tone="orange" />
        <Box name="img_max" frame="ui/tag/red" size={[92, 50]} hidden>
          <Label text="MAX" size={26} />
        </Box>
      </Row>
      <Box frame="ui/inset" size={[560, 150]} bottom={42}>
        <Label name="lb_desc" size={24} tone="brown" width={520} lineHeight={33} wrap />
      </Box>
    </Celebration>

    <Celebration name="PrefabUI_HeroBulletAdditionTip" title="解锁新加成" size={[600, 440]}>
      <Bonus y={70} />
      <Rich name="rt_desc" size={28} align="center" width={520} y={-110} />
    </Celebration>

    <Celebration name="PrefabUI_HeroBulletAdditionLvUpTip" title="加成升级" size={[600, 620]}>
      <Bonus y={160} />
      <Label name="lb_name" size={34} tone="brown" y={52} width={540} />
      <Column gap={8} size={[540, 260]} y={-130}>
        <Box frame="ui/inset" size={[530, 96]}>
          <Rich name="rt_desc" size={26} align="center" width={490} />
        </Box>
        <Img frame="ui/sign/down" size={[40, 40]} />
        <Box frame="ui/sheet" size={[530, 100]}>
          <Rich name="rt_desc2" size={28} align="center" width={490} />
        </Box>
      </Column>
    </Celebration>
  </>
);
