/*
 * Explains the game in pages, each with a picture, a rich text and a dot in the row between them,
 * and has buttons for the previous and the next page.
 */
import { Box, IconButton, Img, Label, Rich, Row } from '#prefab/blocks';
import { Sheet } from './_Sheet.tsx';

/**
 * `tab1` starts hidden, and so does its gold `select`, which at 30 covers the grey dot of 20 once
 * shown. The captions are moved 92 towards the middle, since the buttons stand at the sheet's
 * outer edges.
 */
export default (
  <Sheet name="PrefabTip_RulePic" title="玩法说明" size={[680, 1040]}>
    <Box frame="ui/inset" size={[600, 470]} top={86}>
      <Img name="icon_pic" size={[580, 450]} />
    </Box>
    <Row name="nd_tabs" gap={14} size={[500, 40]} top={574} live>
      <node name="tab1" size={[40, 40]} hidden>
        <Img frame="ui/dot/grey" size={[20, 20]} />
        <Img name="select" frame="ui/dot/gold" size={[30, 30]} hidden />
      </node>
    </Row>
    <Rich name="rt_rule" size={28} width={610} lineHeight={44} align="center" top={640} anchor={[0.5, 1]} />
    <IconButton name="btn_before" sign="left" left={26} bottom={30} size={[86, 94]}>
      <Label text="上一页" size={24} x={92} />
    </IconButton>
    <IconButton name="btn_next" sign="right" right={26} bottom={30} size={[86, 94]}>
      <Label text="下一页" size={24} x={-92} />
    </IconButton>
  </Sheet>
);
