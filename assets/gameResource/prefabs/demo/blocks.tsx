/*
 * Shows samples of the layout blocks on one page, inside a single window with one column of rows.
 * The lists of kinds, signs and tones are mapped to one block per name, so a new name appears
 * without further layout work. Blocks with numeric qualities run through 0 to 5 instead. Texts,
 * counts and progress values are fixed samples. The window is 730 wide with insets of 20, which
 * leaves 690 for each row.
 */
import {
  Avatar,
  Badge,
  Bar,
  Box,
  Button,
  Card,
  Column,
  Count,
  Countdown,
  Counter,
  Entry,
  Grid,
  IconButton,
  Img,
  Input,
  Label,
  Page,
  Ribbon,
  Rich,
  Row,
  Scroll,
  Slot,
  Stepper,
  Tab,
  Tag,
  Tip,
  Title,
  Toggle,
} from '#prefab/blocks';

/**
 * The order matters: the first four kinds also colour the sample bars, whose progress is 0.3, 0.5,
 * 0.7 and 0.9. A fifth bar would reach 1.1, past full. The button grid puts four in a row, 4 * 160
 * + 3 * 12 = 676 wide, so a ninth kind starts a third row.
 */
const KINDS = ['gold', 'blue', 'teal', 'green', 'purple', 'red', 'grey', 'night'] as const;
/**
 * Each sign takes the kind at its index modulo the number of kinds, so with eight kinds `tick`, at
 * index 8, is gold again like `close`.
 */
const SIGNS = [
  'close',
  'plus',
  'minus',
  'left',
  'right',
  'up',
  'down',
  'back',
  'tick',
  'pause',
  'play',
  'question',
  'lines',
];
/**
 * Each name serves as both the tone and the text of its label. Thirteen names in seven columns
 * fill two rows, and one more still fits. `as const` keeps the exact names in the type instead of
 * plain strings.
 */
const TONES = [
  'white',
  'gold',
  'mint',
  'sky',
  'pink',
  'brown',
  'soft',
  'grey',
  'green',
  'blue',
  'purple',
  'orange',
  'red',
] as const;
/**
 * These five share a row with the bars and an entry: the tags take 5 * 56 + 4 * 14 = 336 and the
 * bars 200.
 */
const TAGS = ['red', 'gold', 'green', 'blue', 'purple'] as const;
/**
 * Kept apart from `TAGS` because it has no green. Four ribbons of 160 with gaps of 10 take 670 of
 * the 690 available, so a fifth would not fit at this size.
 */
const RIBBONS = ['red', 'gold', 'blue', 'purple'] as const;

/** A gallery with one example of every layout block. */
export default (
  <Page name="DemoBlocks" component={false} background="scene/1/sky">
    <Box frame="ui/window" size={[730, 1530]} top={20}>
      <Column gap={14} left={20} right={20} top={28} bottom={20} justify="start">
        <Grid columns={4} gap={12}>
          {KINDS.map((kind) => (
            <Button kind={kind} text={kind} size={[160, 76]} badge="red_kind" />
          ))}
        </Grid>
        <Row gap={12}>
          <Button kind="gold" icon="gem-stone" text="X60" size={[190, 84]} />
          <Tab text="背包" selected size={[130, 88]} />
          <Tab text="装备" icon="shield" size={[190, 88]} />
          <Toggle name="toggle" text="音乐" checked />
        </Row>
        <Grid columns={7} gap={14}>
          {SIGNS.map((sign, i) => (
            <IconButton sign={sign} kind={KINDS[i % KINDS.length]} />
          ))}
        </Grid>
        <Grid columns={7} gap={[18, 4]}>
          {TONES.map((tone) => (
            <Label text={tone} tone={tone} size={26} width={80} />
          ))}
        </Grid>
        <Row gap={10}>
          {[0, 1, 2, 3, 4, 5].map((quality) => (
            <Slot quality={quality} icon="gem-stone" count={`X${quality}`} size={[100, 100]} />
          ))}
        </Row>
        <Row gap={10}>
          {[0, 1, 2, 3, 4, 5].map((quality) => (
            <Card quality={quality} dark={quality % 2 === 0} size={[100, 110]} />
          ))}
        </Row>
        <Row gap={14}>
          <Counter icon="coin" text="12.4万" add="btn_add" size={[180, 56]} />
          <Countdown text="05:32:10" size={[190, 54]} />
          <Avatar icon="heroIcon_1" />
          <Toggle name="switch" slides checked />
        </Row>
        <Row gap={16}>
          <Column gap={8}>
            {KINDS.slice(0, 4).map((kind, i) => (
              <Bar kind={kind} progress={0.3 + i * 0.2} text={`${i + 1}/5`} size={[200, 30]} />
            ))}
          </Column>
          <Entry icon="shopping-bags" text="商店" badge="red_shop" />
          <Row gap={14}>
            {TAGS.map((kind) => (
              <Tag kind={kind} text="新" size={[56, 56]} />
            ))}
          </Row>
        </Row>
        <Row gap={10}>
          {RIBBONS.map((kind) => (
            <Ribbon kind={kind} text="恭喜" size={[160, 64]} font={26} />
          ))}
        </Row>
        <Row gap={16}>
          <Input name="ed_name" placeholder="名字" width={150} />
          <Stepper name="stepper" />
          <Badge />
          <Count text="12" />
        </Row>
        <Row gap={20}>
          <Scroll size={[210, 170]} gap={10} frame="ui/inset" padding={10}>
            {[1, 2, 3, 4].map((i) => (
              <Box frame="ui/sheet" size={[180, 60]}>
                <Label text={`第${i}行`} tone="brown" />
              </Box>
            ))}
          </Scroll>
          <Column gap={18}>
            <Rich text="攻击<color=#318a34>+12%</color>，<size=32><b>大字</b></size>" width={220} />
            <Img frame="ui/line" size={[200, 4]} />
            <Title text="标题" size={[220, 90]} />
          </Column>
          <Tip size={[200, 120]}>
            <Label text="说明的文字" size={26} width={170} wrap />
          </Tip>
        </Row>
      </Column>
    </Box>
  </Page>
);
