import { Label, Rays, Ribbon, Window, type WindowProps } from '#prefab/blocks';

/** Rays and confetti behind the card. */
const Backdrop = ({ y }: { y: number }) => (
  <>
    <Rays size={[1100, 1100]} y={y} opacity={130} speed={14} />
    <node y={y} components={{ Particles: { effect: 'particles:particles/confetti' } }} />
  </>
);

/** A card that celebrates an unlock or an upgrade. A touch anywhere closes it. */
export const Celebration = ({ size, title = '', children, ...rest }: WindowProps) => (
  <Window
    layer="PopLayer"
    {...rest}
    size={size}
    close={false}
    around={
      <>
        <Backdrop y={size[1] / 2 - 40} />
        <Label name="clickToClose" text="点击空白处关闭" size={26} y={-size[1] / 2 - 64} />
      </>
    }
  >
    {children}
    <Ribbon kind="gold" text={title} font={46} label="lb_title" size={[500, 92]} top={-48} />
  </Window>
);
