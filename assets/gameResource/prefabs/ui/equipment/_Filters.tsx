/*
 * Builds a reusable sheet of three filter menus with one shared option list. Each menu is a
 * caption and a pill-shaped button placed by its row number, and the hidden "nd_options" layer
 * comes last so that it lies over the menus when shown.
 */
import { Box, Button, Img, Label, List, type WindowProps } from '#prefab/blocks';
import { Sheet } from '../../tips/_Sheet.tsx';
import OptionItem from './PrefabUI_EquipmentOptionItem.tsx';

/**
 * Each pill is 84 high and the rows are 104 apart, which leaves 20 between neighbours.
 */
const MENU: [number, number] = [316, 84];
/**
 * Visible height of the option list in lines: 74 * 5 + 16 = 386, where 16 is the list's top and
 * bottom padding of 8 each.
 */
const LINES = 5;
const STEP = 104;

interface MenuProps {
  /**
   * Node name of the caption label; the words on screen come from `text`.
   */
  caption: string;
  text: string;
  button: string;
  /**
   * Node name of the label inside the pill. It starts without text.
   */
  value: string;
  /**
   * Counted from 0 downwards; it also names the arrow, "down0" to "down2".
   */
  row: number;
  top: number;
}

/** A drop-down menu for one filter. */
const Menu = ({ caption, text, button, value, row, top }: MenuProps) => (
  <>
    <Label name={caption} text={text} size={30} tone="brown" align="left" left={52} y={top - STEP * row} />
    <Box name={button} frame="ui/pill" size={MENU} x={116} y={top - STEP * row} components={{ Button: {} }}>
      <Label name={value} size={27} x={-16} width={230} />
      <Img name={`down${row}`} frame="ui/sign/down" size={[34, 34]} right={16} />
    </Box>
  </>
);

/** A sheet with equipment filters for quality, level and slot. `children` are shown below the menus. */
export function Filters({ size, children, ...rest }: WindowProps) {
  // Height of row 0 measured from the sheet's centre, 146 below the upper edge. With a height of
  // 900 this gives 304, and the rows sit at 304, 200 and 96.
  const top = size[1] / 2 - 146;
  return (
    <Sheet {...rest} size={size}>
      <Menu
        caption="eqyupQuality"
        text="装备品质"
        button="btn_menuQuality"
        value="lb_selectQuality"
        row={0}
        top={top}
      />
      <Menu caption="equipLv" text="装备等级" button="btn_menuLv" value="lb_selectLv" row={1} top={top} />
      <Menu caption="equipType" text="装备部位" button="btn_menuType" value="lb_selectType" row={2} top={top} />
      {children}
      <Button name="btn_queding" label="lb_queding" kind="gold" text="确定" size={[250, 92]} bottom={36} />
      <node name="nd_options" hidden>
        <node name="btn_noShowOption" size={[1600, 3200]} components={{ Button: { pressScale: 1 } }} />
        <Box name="img_optionBg" frame="ui/bubble" size={[316, 74 * LINES + 16]} anchor={[0.5, 1]} x={116}>
          <List name="optionScrollView" gap={2} padding={[8, 0, 8, 0]} left={0} right={0} top={0} bottom={0}>
            {OptionItem}
          </List>
        </Box>
      </node>
    </Sheet>
  );
}
