/*
 * Lays out the confirmation of a star upgrade, with the present state on the left of each arrow
 * and the next state on the right. Node names end in 0 for before and 1 for after, except in the
 * cost section, where the digit tells two alternative prices apart. The attribute area holds one
 * template line and has room for four: 4 * 52 + 3 * 8 = 232.
 */
import { Box, Button, Column, Img, Label, Rich, Row } from '#prefab/blocks';
import { Sheet } from '../../tips/_Sheet.tsx';
import { SkillIcon, Stars } from './_Fashion.tsx';

const Arrow = <Img frame="ui/sign/right" size={[40, 40]} />;

/**
 * One of two prices, joined by the word "or" in the layout. The digit is appended to each node
 * name, so i = 1 gives nd_cost1, icon_item1 and rt_num1. The 82 wide icon is centred in its 104
 * frame by the top offset (104 - 82) / 2 = 11.
 */
const Price = ({ i }: { i: number }) => (
  <node name={`nd_cost${i}`} size={[150, 150]}>
    <Img name={`icon_itemQuality${i}`} frame="itemQuality_3" sliced size={[104, 104]} top={0} />
    <Img name={`icon_item${i}`} size={[82, 82]} top={11} />
    <Rich name={`rt_num${i}`} size={27} tone="white" align="center" width={150} bottom={2} />
  </node>
);

/**
 * One side of a Rise. For "Bullet" and 1 it yields fashionBullet1 with lb_bulletLv1; the label's
 * prefix is lower case, so it is chosen separately instead of being built from the kind. An index
 * of 0 is falsy and gives the soft tone, while 1 gives green. Two ranks, the arrow and three gaps
 * take 222 of the 288 wide row, leaving 66 for the caption.
 */
const Rank = ({ of, i }: { of: 'Skill' | 'Bullet'; i: number }) => (
  <node size={[84, 114]}>
    <SkillIcon name={`fashion${of}${i}`} side={80} top={0} />
    <Label
      name={of === 'Skill' ? `lb_skillLv${i}` : `lb_bulletLv${i}`}
      size={25}
      tone={i ? 'green' : 'soft'}
      width={84}
      bottom={0}
    />
  </node>
);

/** The skill or the bullet before and after the upgrade. */
const Rise = ({ of, text }: { of: 'Skill' | 'Bullet'; text: string }) => (
  <Row gap={8} size={[288, 114]}>
    <Label text={text} size={25} tone="soft" />
    <Rank of={of} i={0} />
    <Img frame="ui/sign/right" size={[30, 30]} />
    <Rank of={of} i={1} />
  </Row>
);

/** The gains and the cost of a fashion's next star. */
export default (
  <Sheet name="PrefabUI_FashionStarLevelUpPanel" title="时装升星" size={[680, 1010]}>
    <Img name="icon_qualityBg" frame="fashion_qualityBg2_3" size={[190, 190]} x={-210} top={72} />
    <Img name="icon_fashion" size={[160, 160]} x={-210} top={84} />
    <Label name="lb_fashionName" size={36} tone="brown" x={96} top={96} width={380} />
    <Row gap={10} size={[440, 50]} x={96} top={170}>
      <Stars name="starList0" side={34} />
      {Arrow}
      <Stars name="starList1" side={34} />
    </Row>
    <Column name="nd_attrs" gap={8} size={[596, 232]} top={286} justify="start" live>
      <Box name="attr" frame="ui/sheet" size={[596, 52]}>
        <Label name="lb_attrName" size={24} tone="brown" align="left" left={24} width={220} />
        <Label name="lb_attrVal0" size={25} tone="soft" x={72} width={130} />
        <Img frame="ui/sign/right" size={[30, 30]} x={160} />
        <Label name="lb_attrVal1" size={27} tone="green" x={230} width={130} />
      </Box>
    </Column>
    <Row gap={20} size={[596, 114]} top={530}>
      <Rise of="Skill" text="连携" />
      <Rise of="Bullet" text="专属" />
    </Row>
    <Box frame="ui/inset" size={[596, 200]} top={656}>
      <Label text="升星消耗" size={24} tone="soft" align="left" left={20} top={14} />
      <Row gap={20} size={[420, 160]} top={26}>
        <Price i={0} />
        <Label text="或" size={28} tone="brown" />
        <Price i={1} />
      </Row>
    </Box>
    <Button name="btn_starLvUp" kind="gold" text="升星" size={[280, 96]} bottom={34} />
  </Sheet>
);
