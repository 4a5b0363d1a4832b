import { Label, Window, type WindowProps } from '#prefab/blocks';

/** A window without a close button. A touch outside closes it, as the hint below it says. */
export function Sheet({ size, y = 0, around, hint = '点击空白处关闭', ...rest }: WindowProps & { hint?: string }) {
  return (
    <Window
      layer="PopLayer"
      {...rest}
      size={size}
      y={y}
      close={false}
      around={
        <>
          {around}
          <Label name="clickToClose" text={hint} size={26} y={y - size[1] / 2 - 64} />
        </>
      }
    />
  );
}
