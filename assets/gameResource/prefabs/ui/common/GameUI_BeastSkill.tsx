/*
 * Provides one mask group for each kind of target, all under nd_aim. Both nd_aim and the groups
 * start hidden, so a mask appears only when its group and nd_aim are shown. The first two groups
 * leave the target area undimmed, while the others dim the whole screen and draw the target on
 * top. nd_touch comes last and spans 2400 by 2600, so it lies above every mask.
 */
import { Img, Row } from '#prefab/blocks';
import type { NodeProps } from '#prefab/node';

/** Distance from the centre that the dark overlay must reach to cover a tall phone. */
const FAR = 1300;
/**
 * FIELD is the full width but EDGE is half the height, so the field measures 686 by 882, or 7 by 9
 * cells of 98. The side strips are centred at 343 + 8 + 500 = 851 and 1000 wide, so their inner
 * edge falls at 351, just outside the border.
 */
const [FIELD, EDGE] = [686, 441];
/** Width of the battlefield's border. */
const BORDER = 8;
/**
 * The wall row is centred at -441 - 49 = -490, so its top edge touches the bottom of the field.
 */
const CELL = 98;
/**
 * Measured from the centre, so it lies below the field's lower edge at -441.
 */
const HEROES = -500;

/** A dark strip between two y values, wide enough for any screen. */
const Dark = ({ from, to, width = 2400, ...rest }: NodeProps & { from: number; to: number }) => (
  <Img frame="ui/white" color={0x120d2c} opacity={170} size={[width, to - from]} y={(from + to) / 2} {...rest} />
);

/**
 * The hidden flag follows the spread, so a caller cannot make the area start visible.
 */
const TouchArea = ({ name, size, ...rest }: NodeProps) => (
  <Img name={name} frame="game/cell/chosen" sliced size={size} {...rest} hidden />
);

/** The aiming overlay of a beast skill: darkens everything except the valid targets. */
export default (
  <node name="GameUI_BeastSkill" components={{ GameUI_BeastSkill: {} }}>
    <node name="nd_aim" hidden>
      <node name="nd_mask_all" hidden>
        <Dark name="mask_all" from={EDGE + BORDER} to={FAR} />
        <Dark from={-FAR} to={-EDGE - BORDER} />
        {[-1, 1].map((side) => (
          <Dark from={-EDGE - BORDER} to={EDGE + BORDER} x={side * (FIELD / 2 + BORDER + 500)} width={1000} />
        ))}
        <TouchArea name="img_allTouch" size={[FIELD, 2 * EDGE]} />
      </node>
      <node name="nd_mask_allFriend" hidden>
        <Dark name="mask_allFriend" from={-EDGE} to={FAR} />
        <TouchArea name="img_allFriends" size={[730, 300]} y={HEROES - 90} />
      </node>
      <node name="nd_mask_mainHero" hidden>
        <Dark name="mask_MainHero" from={-FAR} to={FAR} />
        <TouchArea name="img_heroTouch" size={[180, 200]} />
      </node>
      <node name="nd_mask_cell" hidden>
        <Dark from={-FAR} to={FAR} />
        <node name="hightLineCell" hidden>
          <Img name="cell" frame="game/cell/free" sliced size={[CELL, CELL]} />
        </node>
      </node>
      <node name="nd_cell" />
      <node name="nd_mask_wall" hidden>
        <Dark name="mask_wall" from={-FAR} to={FAR} />
        <Img name="img_wall_allTouch" frame="game/cell/free" sliced size={[FIELD, 2 * EDGE + 260]} y={-130} hidden />
        <Row name="nd_walls" size={[FIELD, CELL]} y={-EDGE - CELL / 2} hidden>
          {[0, 1, 2, 3, 4, 5, 6].map((column) => (
            <Img name={`wall${column}`} frame="game/item/wall" size={[CELL, CELL]} />
          ))}
        </Row>
      </node>
      <Img name="img_line" frame="game/cell/chosen" sliced size={[CELL, CELL]} hidden />
      <node name="nd_touch" size={[2400, 2 * FAR]} />
    </node>
  </node>
);
