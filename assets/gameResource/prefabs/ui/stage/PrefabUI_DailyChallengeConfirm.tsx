import { Box, Button, Column, Label, Rich, Row, Window } from '#prefab/blocks';
import { Modifier } from './_Modifier.tsx';

/** The confirmation before the day's first attempt, which fixes the difficulty for that day. */
export default (
  <Window name="PrefabUI_DailyChallengeConfirm" layer="PopLayer" size={[640, 830]} title="入场提示" modal>
    <Box frame="ui/bubble" size={[592, 116]} top={68}>
      <Rich name="rt_desc" size={32} tone="white" align="center" width={570} lineHeight={46} />
    </Box>
    <Box frame="ui/inset" size={[592, 474]} top={194}>
      <Label name="lb_jrct" text="今日词条：" size={26} tone="brown" align="left" left={20} top={14} />
      <Column name="nd_citiao" gap={6} size={[560, 410]} top={54} justify="start" live>
        {[0, 1, 2, 3, 4].map((at) => (
          <Modifier name={`nd_citiaoItem${at}`} />
        ))}
      </Column>
    </Box>
    <Row gap={30} size={[560, 100]} bottom={34}>
      <Button name="bt_no" kind="blue" text="取消" font={36} size={[240, 96]} />
      <Button name="bt_yes" kind="gold" text="确定" font={36} size={[240, 96]} />
    </Row>
  </Window>
);
