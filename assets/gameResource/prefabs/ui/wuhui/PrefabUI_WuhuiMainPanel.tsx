import { Badge, Box, Card, Column, Countdown, Img, Label, Window } from '#prefab/blocks';

const TILE: [width: number, height: number] = [620, 150];

/** By the parts of the ball: picture and rim. */
const TILES = [
  ['sign', 'itemIcon_110002', 'green'],
  ['task', 'itemIcon_10003', 'purple'],
  ['shop', 'itemIcon_10002', 'gold'],
  ['gift', 'wrapped-gift', 'red'],
] as const;

/** The ball: a way into each of its parts. */
export default (
  <Window name="PrefabUI_WuhuiMainPanel" title="庆典舞会" size={[700, 850]} close="btn_back">
    <Img frame="activityMainIcon_10001" size={[110, 110]} left={26} top={-62} angle={10} />
    <Countdown label="lb_time" top={76} left={40} right={40} />
    <Column gap={18} top={152} size={[TILE[0], 660]} justify="start">
      {TILES.map(([name, icon, quality]) => (
        <Card
          name={`tile_${name}`}
          quality={quality}
          size={TILE}
          components={{ ActivitySubEntrance: {}, Button: { pressScale: 0.97 } }}
        >
          <Img frame={icon} size={[100, 100]} left={26} y={4} />
          <Label name="lb_name" size={34} tone="brown" align="left" left={148} top={30} width={300} />
          <Label name="lb_desc" size={24} tone="soft" align="left" left={148} bottom={36} width={440} />
          <Box name="img_timeBg" frame="ui/pill" size={[122, 46]} right={20} top={22}>
            <Label name="lb_leftTime" size={23} width={110} />
          </Box>
          <Badge name="red" right={-4} top={-6} hidden />
        </Card>
      ))}
    </Column>
  </Window>
);
