import { Badge, Bar, Box, Img, Label } from '#prefab/blocks';

const CHESTS = [1, 2, 3, 4, 5];
/** Units of the bar from chest to chest. */
const STEP = 96;
const BAR = { width: STEP * CHESTS.length, left: 112, bottom: 44 };

export interface ChestLook {
  name: string;
  closed: string;
  open: string;
}

/** Five chests along a bar that fills with points: "box1" to "box5", each in one of the given looks. */
export const PointChests = ({ looks }: { looks: readonly ChestLook[] }) => (
  <>
    <Bar name="pb_box" kind="gold" size={[BAR.width, 26]} left={BAR.left} bottom={BAR.bottom} progress={0} />
    {CHESTS.map((n) => (
      <node name={`box${n}`} size={[92, 140]} left={BAR.left + STEP * n - 46} bottom={12} components={{ Button: {} }}>
        {looks.map(({ name, closed, open }, i) => (
          <node name={name} size={[92, 140]} hidden={i > 0}>
            <node name="locked" size={[76, 76]} y={26} components={{ RotaComp2D: {} }}>
              <Img frame={closed} size={[76, 76]} />
              <Badge name="red" right={-8} top={-6} hidden />
            </node>
            <Img name="unlocked" frame={open} size={[76, 76]} y={26} hidden />
            <Box name="back" frame="ui/pill" size={[64, 34]} bottom={0}>
              <Label name="lb_num" size={23} width={56} />
            </Box>
          </node>
        ))}
      </node>
    ))}
  </>
);
