/*
 * Builds the editor page for tower layouts. The grid stands on the left with a column of tools
 * beside it, and below follow the monster palette, the number fields, and the buttons to enter,
 * import, output and reset. Blocks are placed by fixed `top` offsets, so making one taller means
 * moving those under it. The boss and the two special marks are children of the grid and thus
 * share its origin and scale with the cells.
 */
import { Box, Button, Dim, Grid, Img, Input, Label, Page, Row } from '#prefab/blocks';
import type { NodeProps } from '#prefab/node';
import { CellGrid } from './_CellGrid.tsx';

/**
 * The grid measures 686 × 882 at full size. At 0.8 its height is about 706, which fits the 720
 * between its top at 96 and the palette at 816; at full size it would run into the palette.
 */
const GRID_SCALE = 0.8;
/**
 * Eight tools and seven gaps of 8 take 8 × 78 + 56 = 680, so the column also ends above the
 * palette.
 */
const TOOL: [number, number] = [140, 78];

/**
 * The props type leaves out size and font, so the tools stay uniform.
 */
const Tool = (props: { name: string; text?: string; icon?: string; label?: string }) => (
  <Button size={TOOL} font={28} {...props} />
);

/**
 * Takes the node props as well, so that a caller can place the whole field.
 */
interface FieldProps extends NodeProps {
  /**
   * Name of the input, not of the row around it.
   */
  name: string;
  text: string;
  /**
   * Node name of the caption; `text` is what it shows.
   */
  label?: string;
  /**
   * Width of the input alone. The caption adds to it, which is why the fields with longer captions
   * in the second row use 76.
   */
  wide?: number;
}

/**
 * The remaining props go to the row. A separate `wide` keeps the input's width apart from a
 * `width` meant for the row.
 */
const Field = ({ name, text, label, wide = 86, ...rest }: FieldProps) => (
  <Row gap={4} {...rest}>
    <Label name={label} text={text} size={21} tone="sky" />
    <Input name={name} width={wide} height={72} font={24} />
  </Row>
);

/**
 * Content of one cell: a picture, a cloud and a text on top of each other. The pictures start
 * hidden and the text empty, so a new grid looks blank. The grid calls this once per cell, so each
 * gets its own nodes.
 */
const Mark = () => (
  <>
    <Img name="mark" size={[84, 84]} hidden />
    <Img name="yun" frame="game/cell/cloud" size={[92, 68]} opacity={170} hidden />
    <Label name="lb_mark" size={22} />
  </>
);

/**
 * The one entry handed to the palette. Seven across take 7 × 96 + 6 × 6 = 708 of 714, and two rows
 * take 2 × 82 + 6 = 170, the palette's exact height.
 */
const Monster = (
  <node name="nd_enemy" size={[96, 82]} components={{ Button: {} }}>
    <Img name="icon" size={[68, 68]} y={6} />
    <Label name="label" size={20} bottom={0} />
  </node>
);

/**
 * The note under the palette states a rule for whoever edits: hidden teleport cells all go in the
 * top row, and no monsters are placed there. The long input near the bottom expects nested lists,
 * each pairing an id with a percentage weight, as its caption shows.
 */
export default (
  <Page name="PrefabUI_TowerEditor" back="btn_close" show="HideOther">
    <Dim name="back04" color={0x2b2547} opacity={255} />
    <node name="panel" size={[750, 1580]}>
      <Label name="Label" text="爬塔编辑" size={46} tone="gold" top={24} />
      <CellGrid left={20} top={96} scale={GRID_SCALE} cell={() => <Mark />}>
        <node name="bossCont">
          <node name="img_boss" hidden>
            <Box frame="ui/dark/gold" size={[290, 290]} opacity={120} />
            <Img name="img" size={[270, 270]} />
          </node>
        </node>
        <node name="cpCont">
          <node name="img_c" hidden>
            <Img frame="crown" size={[40, 40]} x={-26} y={28} />
          </node>
          <node name="img_p" hidden>
            <Img frame="bullseye" size={[44, 44]} x={26} y={28} />
          </node>
        </node>
      </CellGrid>
      <Grid columns={1} gap={8} right={18} top={96}>
        <Tool name="btn_stone" text="静止" />
        <Tool name="btn_stone2" text="受击" />
        <Tool name="btn_stone3" text="传送" />
        <Tool name="btn_showHide" text="显" label="lb_showHide" />
        <Tool name="btn_yun" text="迷雾" />
        <Tool name="btn_boss" text="boss" />
        <Tool name="btn_main" text="C位" />
        <Tool name="btn_auto" text="自动" />
      </Grid>
      <Grid name="nd_enemys" columns={7} gap={6} size={[714, 170]} top={816} live>
        {Monster}
      </Grid>
      <Label text="隐藏的传送格子都摆在最上一行 最上一行不摆怪" size={22} tone="soft" top={992} />
      <Row gap={12} top={1026}>
        <Field name="ed_hit" text="受击" />
        <Field name="ed_boss" text="boss" />
        <Field name="ed_kuangbao" label="lb005" text="狂暴回合" />
        <Field name="ed_auto" text="自动回合" />
      </Row>
      <Row gap={8} top={1106}>
        <Field name="ed_atk" wide={76} label="lb006" text="攻击比：" />
        <Field name="ed_hp" wide={76} label="lb007" text="生命比：" />
        <Field name="ed_bossAtk" wide={76} label="lb008" text="boss攻击" />
        <Field name="ed_bossHp" wide={76} label="lb009" text="boss生命" />
      </Row>
      <Label
        name="lb004"
        text="boss层第二回合出怪设置([[id,百分比权重],...])"
        size={21}
        tone="sky"
        align="left"
        left={24}
        top={1186}
      />
      <Input name="ed_enemyBo" font={24} height={72} left={20} right={20} top={1214} width={710} />
      <Row gap={10} top={1300}>
        <Field name="ed_stage" label="lb001" text="关卡" wide={90} />
        <Button name="btn_test" kind="teal" text="进入" size={[120, 74]} />
        <Field name="ed_import" label="lb003" text="导入阵型数据" wide={110} />
        <Button name="btn_import" text="导入" size={[120, 74]} />
      </Row>
      <Row gap={24} bottom={84}>
        <Button name="btn_trans" label="lb_tr" kind="gold" text="输出" size={[170, 88]} />
        <Button name="btn_clear" label="lb_cl" kind="red" text="重置" size={[170, 88]} />
      </Row>
    </node>
  </Page>
);
