import { Label, Rays, Ribbon, Window, type WindowProps } from '#prefab/blocks';

/** Light and stars behind good news. */
const Glory = ({ y }: { y: number }) => (
  <>
    <Rays size={[1100, 1100]} y={y} opacity={130} speed={14} />
    <node y={y} components={{ Particles: { effect: 'particles:particles/confetti' } }} />
  </>
);

/** Good news on a card; a touch anywhere closes it. */
export const News = ({ size, title = '', children, ...rest }: WindowProps) => (
  <Window
    layer="PopLayer"
    {...rest}
    size={size}
    close={false}
    around={
      <>
        <Glory y={size[1] / 2 - 40} />
        <Label name="clickToClose" text="点击空白处关闭" size={26} y={-size[1] / 2 - 64} />
      </>
    }
  >
    {children}
    <Ribbon kind="gold" text={title} font={46} label="lb_title" size={[500, 92]} top={-48} />
  </Window>
);
