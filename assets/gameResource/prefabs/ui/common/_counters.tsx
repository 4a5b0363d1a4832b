import { Bar, Counter, ItemIcon, Label } from '#prefab/blocks';
import type { NodeProps } from '#prefab/node';

interface CounterProps extends NodeProps {
  item?: number;
  /** Whether a tap on the icon opens the item's tip. */
  tip?: boolean;
  add?: boolean;
}

/** The player's count of an item, with a "+" button to get more. */
export function ItemCounter({ item = 1, tip = true, add = true, width = 190, ...rest }: CounterProps) {
  const settings = {
    id: item,
    showTip: tip,
    showAdd: add,
    txt: 'node:./Label',
    ...(add && { btn_add: 'node:./btn_add' }),
  };
  return (
    <Counter
      {...rest}
      width={width}
      height={56}
      add={add ? 'btn_add' : undefined}
      indent={54}
      components={{ UICommon_MyProp: settings }}
    >
      <ItemIcon size={[50, 50]} left={2} outline />
    </Counter>
  );
}

const CASH_COUPON = 120001;

/** The count of cash coupons above a window of the shop; only developer builds show it. */
export const CouponCounter = () => <ItemCounter name="PrefabUICommon_MyProp" item={CASH_COUPON} top={130} hidden />;

interface RefillProps extends NodeProps {
  item: number;
  component: string;
  /** Whether this bar sends the server request when a point is due. */
  main?: boolean;
}

/** The counter of an item that regenerates, with a bar and the time until the next point. */
export function RefillBar({ item, component, main, width = 200, ...rest }: RefillProps) {
  const settings = {
    isMain: main,
    lb_stamina: 'node:./lb_stamina',
    lb_staminaCD: 'node:./lb_staminaCD',
    pb_stamina: 'node:./pb_stamina',
    btn_add: 'node:./btn_add',
  };
  return (
    <Counter {...rest} width={width} height={56} text="" add="btn_add" components={{ [component]: settings }}>
      <Bar name="pb_stamina" kind="green" left={46} right={50} height={14} bottom={7} width={width - 96} />
      <Label name="lb_stamina" size={25} x={-2} y={6} width={width - 96} />
      <Label name="lb_staminaCD" size={20} tone="mint" y={-42} hidden />
      <ItemIcon item={item} size={[50, 50]} left={2} outline />
    </Counter>
  );
}
