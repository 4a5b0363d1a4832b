import { Box, type BoxProps, Column, Grid, Img, Label, Rich, Row, type WindowProps } from '#prefab/blocks';
import type { NodeProps } from '#prefab/node';
import { Sheet } from '../../tips/_Sheet.tsx';

const WIDTH = 580;
const ICON: [number, number] = [40, 40];

/** An equipment card; the code fits its height to the content. */
export const Card = ({ children, ...rest }: Omit<WindowProps, 'size'>) => (
  <Sheet size={[640, 800]} {...rest}>
    <Column name="nd_content" gap={12} size={[WIDTH, 740]} components={{ Layout: { resize: 'container' } }} live>
      {children}
    </Column>
  </Sheet>
);

/** The card's header: the framed icon, with `children` beside it. */
export const Head = ({ children }: NodeProps) => (
  <node name="nd_top" size={[WIDTH, 140]}>
    <Img name="icon_quality" frame="itemQuality_1" sliced size={[136, 136]} left={0} />
    <Img name="icon_equipment" size={[106, 106]} left={15} />
    {children}
  </node>
);

const BESIDE_ICON = { align: 'left', left: 160 } as const;

export const PieceHead = ({ children }: NodeProps) => (
  <Head>
    {/* The quality colours are bright, so the name has a dark plate and no outline. */}
    <Box frame="ui/bubble" size={[330, 54]} left={152} top={0}>
      <Label name="lb_equipName" size={32} outline={0} align="left" left={18} width={296} />
    </Box>
    <Label name="lb_equipLv" size={26} tone="brown" width={200} top={60} {...BESIDE_ICON} />
    <Score text="0" />
    {children}
  </Head>
);

export const Score = ({ text }: { text: string }) => (
  <Row gap={8} size={[310, 36]} left={160} bottom={8} justify="start" live>
    <Label name="equipScore" text="装备评分:" size={24} tone="soft" />
    <Label name="lb_equipScore" text={text} size={28} tone="orange" />
  </Row>
);

/** A section of the card with its heading. */
export const Part = ({ name, title, text, children, ...rest }: BoxProps & { title: string; text: string }) => (
  <Column name={name} gap={8} size={[WIDTH, 100]} components={{ Layout: { resize: 'container' } }} live {...rest}>
    <Row size={[WIDTH, 34]} gap={10}>
      <Img frame="ui/line" size={[170, 4]} />
      <Label name={title} text={text} size={26} tone="brown" />
      <Img frame="ui/line" size={[170, 4]} />
    </Row>
    {children}
  </Column>
);

/** The main attribute, and the bonus that team heroes add to it. */
export const Basics = () => (
  <Part name="nd_basic" title="basicAttrTitle" text="基础属性">
    <Box name="basicBg" frame="ui/sheet" size={[WIDTH, 92]}>
      <Row name="nd_mainAttr" gap={8} size={[180, 60]} left={12} live>
        <Img name="icon_mainAttr" size={ICON} />
        <Label name="lb_mainAttr" size={30} tone="green" />
      </Row>
      <node name="nd_secondAttr" size={[370, 92]} right={8}>
        <Img name="img_split" frame="ui/line" size={[64, 4]} angle={90} left={-24} />
        <Row gap={6} size={[110, 60]} left={18} live>
          <Img name="icon_secondAttr" size={ICON} />
          <Label name="lb_secondAttr" size={28} tone="green" />
        </Row>
        <Rich name="lb_secondAttrTip" size={21} tone="soft" align="center" width={230} right={4} top={12} />
        <Row gap={6} size={[230, 36]} right={4} bottom={10} live>
          <Img name="icon_secondAttrAdd" size={[30, 30]} />
          <Label name="lb_secondAttrAdd" size={25} tone="brown" />
        </Row>
      </node>
    </Box>
  </Part>
);

/** Up to four random attributes, each on the colour of its grade. */
export const Randoms = () => (
  <Part name="nd_random" title="randomAttrTitle" text="随机属性">
    <Label name="lb_none" text="暂无随机属性" size={24} tone="soft" />
    <Grid
      name="attrLbList0"
      columns={2}
      gap={8}
      size={[WIDTH, 56]}
      components={{ Layout: { resize: 'container' } }}
      live
    >
      {[0, 1, 2, 3].map((i) => (
        <Box name={`attrBg0_${i}`} frame="attrQualityBg_1" size={[286, 56]}>
          <Label name="lb_attrType" size={23} tone="brown" align="left" width={160} left={14} />
          <Label name="lb_attrVal" size={25} tone="brown" align="right" width={100} right={14} />
        </Box>
      ))}
    </Grid>
  </Part>
);

/** The set's name, the number of pieces worn, and the bonuses for two, four and six pieces. */
export const SetRows = () => (
  <Part name="nd_equipGroup" title="equipGroupTitle" text="套装属性">
    <Box frame="ui/sheet" size={[WIDTH, 172]}>
      <Column name="attrLbList1" gap={4} size={[WIDTH, 172]}>
        {[0, 1, 2, 3].map((i) => (
          <Label name={`lb_group${i}`} size={i ? 22 : 26} tone="grey" width={WIDTH - 40} />
        ))}
      </Column>
    </Box>
  </Part>
);
