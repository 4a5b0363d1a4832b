/*
 * Builds the first-purchase popup for three packs. Tabs outside the window choose the pack, a
 * stage shows its preview and slogan, and below it comes either a row of three daily rewards or a
 * box with up to four gifts. The preview figures, the two reward areas and the buttons at the
 * bottom overlap as alternatives, so a change of pack or claim state has to switch all of these
 * groups together.
 */
import { Box, Button, Card, Column, Img, ItemIcon, Label, Row, Tab, Window } from '#prefab/blocks';
import { BeastDemo } from '../preView/_BeastDemo.tsx';
import { HeroDemo } from '../preView/_HeroDemo.tsx';
import { PageTabs } from './_PageTabs.tsx';

/**
 * Three cards with two gaps of 14 take 598 of the row's 610.
 */
const DAY: [number, number] = [190, 372];
/**
 * Size of the claim button. Its upper edge is 372 - 14 - 76 = 282 from the top of the card, 14
 * below the second icon, which ends at 268.
 */
const FACE: [number, number] = [164, 76];

/**
 * Pairs of pack number and tab text, handed to `PageTabs`. `as const` keeps them as pairs instead
 * of arrays of mixed values.
 */
const PACKS = [
  [1, '6元礼包'],
  [2, '98元礼包'],
  [3, '198元礼包'],
] as const;

/** Position of the scripted previews of the first two packs, in the left half. The third shows a real battle. */
const SHOW = { x: -158, y: -12, scale: 0.53 };
/**
 * Leaves 7 of the frame free on the left and right. With y 3 the picture sits slightly high, with
 * 7 free above and 13 below.
 */
const PICTURE: [number, number] = [596, 356];
/**
 * Two of these and the gap of 10 take 286 of the 290 in their row.
 */
const BUTTON: [number, number] = [138, 76];

/**
 * The three figures lie on top of each other in "nd_show", which clips whatever reaches past the
 * picture. The column of texts covers x 5 to 295, the right half, and so stays clear of the centre
 * of the previews at -158. It comes after "nd_show" so that it is drawn over the picture of the
 * third pack, which fills the whole area.
 */
const Stage = (
  <Box name="nd_stage" frame="ui/dark/gold" size={[610, 376]} top={74}>
    <Box name="nd_show" size={PICTURE} y={3} clip>
      <HeroDemo name="figure_1" isMin {...SHOW} />
      <BeastDemo name="figure_2" isMin {...SHOW} />
      <Img name="figure_3" size={PICTURE} />
    </Box>
    <Column gap={6} size={[290, 280]} x={150} live>
      <Label name="lb_slogan" size={32} width={280} />
      <Label name="lb_worth" size={44} tone="gold" width={290} />
      <Label name="lb_gift" text="绿钻大礼" size={32} />
      <Row gap={10} size={[290, 92]} live>
        <Button name="btn_skill" text="技能预览" font={27} size={BUTTON} />
        <Button name="btn_bullet" text="伙伴子弹" font={27} size={BUTTON} />
      </Row>
    </Column>
  </Box>
);

/** The rewards of one day of a pack. */
const Day = ({ day, text }: { day: number; text: string }) => (
  <Card name={`day${day}`} quality="gold" size={DAY}>
    <Label name="lb_day" text={text} size={24} tone="brown" top={14} width={170} />
    <ItemIcon name="ItemIcon1" size={[104, 104]} top={50} framed counted tip />
    <ItemIcon name="ItemIcon2" size={[104, 104]} top={164} framed counted tip />
    <Button name="btn_dayRecive" kind="teal" text="点击领取" size={FACE} bottom={14} badge="red" />
    <Img name="nd_wait" frame="ui/lock" size={[52, 52]} bottom={26} />
    <Label name="lb_dayGot" text="已领取" size={28} tone="green" bottom={38} />
  </Card>
);

/**
 * "nd_reward1" covers 464 to 836 from the top and "nd_reward2" 490 to 790, so they can't be shown
 * together. "nd_rewardGot2" repeats the size, gap and position of "nd_gifts" so that each tick
 * lands on its gift; change both rows alike, and show as many ticks as gifts. The three buttons
 * and two texts at the bottom share one place, one for each state of buying or claiming.
 */
export default (
  <Window
    name="PrefabUI_ShopFirstPay"
    layer="PopLayer"
    show="QueueShow"
    title="首充礼包"
    size={[670, 1010]}
    y={40}
    close={false}
    around={
      <>
        <PageTabs tabs={PACKS} />
        <Label name="clickToClose" text="点击空白处关闭" size={26} bottom={52} />
      </>
    }
  >
    {Stage}
    <Row name="nd_switch" gap={12} size={[600, 72]} top={374} live>
      {['新手特惠', '超值赠礼', '豪华赠礼'].map((text, i) => (
        <Tab name={`part_${i + 1}`} text={text} font={26} size={[190, 72]} components={{ Button: {} }} />
      ))}
    </Row>
    <Row name="nd_reward1" gap={14} size={[610, 372]} top={464}>
      {['第一天领取', '第二天领取', '第三天领取'].map((text, i) => (
        <Day day={i + 1} text={text} />
      ))}
    </Row>
    <Box name="nd_reward2" frame="ui/inset" size={[610, 300]} top={490}>
      <Row name="nd_gifts" gap={14} size={[580, 130]} top={44} live>
        {[0, 1, 2, 3].map(() => (
          <ItemIcon size={[126, 126]} framed counted tip />
        ))}
      </Row>
      <Row name="nd_rewardGot2" gap={14} size={[580, 130]} top={44} live hidden>
        {[0, 1, 2, 3].map((i) => (
          <Box name={`claimed${i}`} size={[126, 126]}>
            <Img frame="ui/white" size={[116, 116]} color={0x1a1230} opacity={120} />
            <Img frame="ui/sign/tick" size={[70, 70]} />
          </Box>
        ))}
      </Row>
      <Box frame="ui/pill" size={[440, 58]} bottom={36}>
        <Label name="lb_leiji" size={28} width={410} />
      </Box>
    </Box>
    <Button name="btn_buyDay" kind="gold" label="lb_dayPrice" text="6元" size={[290, 104]} font={42} bottom={36} />
    <Button name="btn_goShop" kind="blue" text="前往充值" size={[290, 104]} bottom={36} />
    <Button name="btn_leichongRecive" kind="teal" text="领取" size={[290, 104]} bottom={36} />
    <Label name="btn_buyDayGot" text="已购买" size={36} tone="green" bottom={62} />
    <Label name="btn_leichongGot" text="已领取" size={36} tone="green" bottom={62} />
  </Window>
);
