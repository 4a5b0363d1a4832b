/*
 * Lays out two item counters, two countdowns and a scrolling column of tiles. SmallTile and
 * WideTile only arrange a picture and two labels; both pass them to Tile, which adds the time
 * pill, the badge and the ActivitySubEntrance component. The number in `kind` therefore ties a
 * tile to its node name and its background, as in "nd_active1001" and "scene/ball/tile1001".
 * Countdown here is a local row, not the block of that name.
 */
import { Badge, Box, Column, Img, Label, Page, Row, Scroll } from '#prefab/blocks';
import type { NodeProps } from '#prefab/node';
import { ItemCounter } from '../common/_counters.tsx';

/**
 * Item ids of the two counters; the draw panel and the exchange shop declare the same numbers for
 * themselves.
 */
const [TICKET, COIN] = [10001, 10002];
/**
 * Two small tiles or two countdowns with their gap fill it exactly: 2 * 342 + 18 = 702. The
 * column's tiles and gaps add up to 270 + 290 + 206 + 206 + 3 * 22 = 1038, just within its height
 * of 1040, so a higher tile needs a higher column.
 */
const WIDTH = 702;

/** The tile that opens one sub-activity of the ball. */
const Tile = ({ kind, size, children }: NodeProps & { kind: number }) => (
  <Img
    name={`nd_active${kind}`}
    frame={`scene/ball/tile${kind}`}
    size={size}
    components={{ ActivitySubEntrance: {}, Button: { pressScale: 0.97 } }}
  >
    {children}
    <Box name="img_timeBg" frame="ui/pill" size={[108, 42]} right={16} top={16}>
      <Label name="lb_leftTime" size={22} width={98} />
    </Box>
    <Badge name="red" right={-4} top={-6} hidden />
  </Img>
);

/** A tile with its picture in the middle and its text at the bottom. */
const SmallTile = ({ kind, icon }: { kind: number; icon: string }) => (
  <Tile kind={kind} size={[342, 270]}>
    <Img frame={icon} size={[138, 138]} y={2} />
    <Label name="lb_name" size={32} align="left" left={20} top={18} />
    <Label name="lb_desc" size={21} bottom={16} width={314} />
  </Tile>
);

/**
 * Picture, text offset and name size all follow from the height. At 206 the picture is 168 wide
 * and ends at 26 + 168 = 194, the texts start at 232, and the name has size 41.2. At 290 the
 * picture is 252, the texts start at 316 and the name has size 58. The two labels sit a seventh of
 * the height above and below the middle, but the description keeps size 26.
 */
const WideTile = ({ kind, icon, height = 206 }: { kind: number; icon: string; height?: number }) => (
  <Tile kind={kind} size={[WIDTH, height]}>
    <Img frame={icon} size={[height - 38, height - 38]} left={26} y={2} />
    <Label name="lb_name" size={height / 5} align="left" left={height + 26} y={height / 7} />
    <Label name="lb_desc" size={26} align="left" left={height + 26} y={-height / 7} />
  </Tile>
);

/** A countdown with its caption. */
const Countdown = ({ name, title, label }: { name: string; title: string; label: string }) => (
  <Row name={name} frame="ui/pill" gap={8} padding={[0, 0, 0, 18]} size={[342, 54]} justify="start">
    <Img frame="ui/hourglass" size={[32, 32]} />
    <Label text={title} size={25} />
    <Label name={label} size={25} align="left" />
  </Row>
);

/** The ball's main screen, with a tile for each sub-activity. */
export default (
  <Page name="PrefabUI_WuhuiMainPanel" background="scene/ball/back" title="庆典舞会" show="HideOther" still>
    <ItemCounter item={TICKET} add={false} width={160} left={16} top={58} />
    <ItemCounter item={COIN} add={false} width={172} right={14} top={58} />
    <Row gap={18} size={[WIDTH, 54]} top={172}>
      <Countdown name="nd_wuhuiTime" title="剩余时间:" label="lb_wuhuiLeftTime" />
      <Countdown name="nd_duihuanTime" title="兑换时间:" label="lb_duihuanLeftTime" />
    </Row>
    <Scroll name="sc" width={750} top={244} bottom={160} padding={[14, 0, 20, 0]} gap={22} align="center">
      <Column gap={22} size={[WIDTH, 1040]}>
        <Row name="nd_item1" gap={18}>
          <SmallTile kind={1} icon="itemIcon_110002" />
          <SmallTile kind={2} icon="itemIcon_10002" />
        </Row>
        <WideTile kind={1001} icon="scene/ball/bunch" height={290} />
        <WideTile kind={3} icon="itemIcon_10003" />
        <WideTile kind={4} icon="trophy" />
      </Column>
    </Scroll>
  </Page>
);
