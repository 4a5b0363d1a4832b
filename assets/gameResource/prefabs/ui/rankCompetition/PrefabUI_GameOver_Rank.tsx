/*
 * Lays out the result screen of a ranked boss match: damage dealt in this match, the week's best
 * and total damage, and the rank before and after. The shared `GameOver` frame takes the title as
 * a prop and the rest as children. Several nodes share one spot as alternatives: the two "after"
 * rank labels at x 168 and the three zone ribbons. None of them is hidden here, so whatever drives
 * the screen has to pick one of each group.
 */
import { Box, Button, Img, Label, Rays, Ribbon, Row, Tag } from '#prefab/blocks';
import { GameOver } from '../gameUi/_GameOver.tsx';

/**
 * The ribbon reaches up to y 65 and the icon down to 134 - 105 = 29, so they overlap by 36. The
 * order of the children decides that the ribbon covers the icon and the rays stay behind both.
 */
const Title = () => (
  <node y={430}>
    <Rays size={[760, 760]} speed={16} />
    <Img frame="enemyIcon_2000_1" size={[210, 210]} y={134} />
    <Box frame="ui/ribbon/gold" size={[560, 130]}>
      <Label text="挑战结束" size={78} y={6} />
    </Box>
  </node>
);

interface WeekProps {
  name: string;
  text: string;
  /**
   * Node name of the number's label; the visible caption is `text`.
   */
  label: string;
  y: number;
  /**
   * Creates the "img_new" tag. Without it the row has no such node at all, as in "nd_totalDamage".
   */
  isNew?: boolean;
}

/** One of the week's totals. */
const Week = ({ name, text, label, y, isNew }: WeekProps) => (
  <Row name={name} gap={12} size={[690, 56]} y={y} live>
    <Label text={text} size={32} />
    <Label name={label} text="0" size={42} tone="gold" />
    {isNew && <Tag name="img_new" text="NEW" font={26} size={[86, 42]} />}
  </Row>
);

/**
 * The fixed y puts all three ribbons on the same spot, so two visible at once would cover each
 * other.
 */
const Zone = ({ name, text, kind }: { name: string; text: string; kind: 'gold' | 'blue' | 'red' }) => (
  <Ribbon name={name} text={text} kind={kind} size={[250, 72]} font={38} y={-268} />
);

export default (
  <GameOver name="PrefabUI_GameOver_Rank" title={<Title />}>
    <node name="nd_damage" size={[690, 190]} y={236}>
      <Box frame="ui/shade" size={[690, 190]} />
      <Label text="本次对首领造成伤害" size={32} top={22} />
      <Label name="lb_damage" digits size={92} tone="gold" bottom={20} width={640} />
    </node>
    <Week name="nd_maxDamage" text="您本周最高伤害:" label="lb_maxDamage" y={88} isNew />
    <Week name="nd_totalDamage" text="本周累计伤害:" label="lb_totalDamage" y={24} />
    <Box name="nd_rank" frame="ui/shade" size={[560, 150]} y={-128}>
      <Label text="排名:" size={38} left={40} />
      <Label name="lb_before" text="30" size={62} x={-40} />
      <Img frame="ui/sign/right" size={[48, 48]} x={60} />
      <Label name="lb_afterSame" text="30" size={62} x={168} />
      <Label name="lb_afterUp" text="30" size={84} tone="gold" x={168} />
    </Box>
    <Zone name="nd_up" text="晋级区" kind="gold" />
    <Zone name="nd_keep" text="保级区" kind="blue" />
    <Zone name="nd_down" text="降级区" kind="red" />
    <Button name="btn_back" kind="gold" text="返回" font={44} size={[320, 116]} y={-430} />
  </GameOver>
);
