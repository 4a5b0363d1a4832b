import { Box, Img, Rich } from '#prefab/blocks';

const STRIP: [width: number, height: number] = [444, 52];
/** Offset from the centre, because the banner on the left is wider than the buttons on the right. */
const OFFSET_X = 48;
const SCREEN = { top: 0, bottom: 0, left: 0, right: 0 };

/** The strip below the chapter's name across which notices scroll. It lets touches through. */
export default (
  <node
    name="PrefabUI_ChatNotice"
    size={[750, 1625]}
    components={{ Widget: SCREEN, PrefabUI_ChatNotice: { layerZIndex: 0, ignoreAnima: true } }}
  >
    <node name="nd_notice" size={STRIP} x={OFFSET_X} top={232}>
      <Box name="bg0" frame="ui/pill" size={STRIP}>
        <Box name="mask" size={[STRIP[0] - 84, 44]} x={20} clip>
          <Rich name="rt_notice" size={25} tone="white" anchor={[0, 0.5]} />
        </Box>
      </Box>
      <node name="bg1" left={10}>
        <Img name="paomd" frame="megaphone" size={[42, 42]} x={20} />
      </node>
    </node>
  </node>
);
