/*
 * Offers two ways to get stamina on cards side by side: a gold one with a price button, and a
 * green one with a free button that carries a video icon. The way's number, 1 or 2, ends the names
 * of a card's nodes.
 */
import { Box, Button, Card, ItemIcon, Label } from '#prefab/blocks';
import { Sheet } from './_Sheet.tsx';

/**
 * The item whose icon both cards show.
 */
const STAMINA = 6;

/**
 * Cards 270 wide, centred at -146 and 146, leave a gap of 22 between them.
 */
export default (
  <Sheet name="PrefabTip_BuyStamina" title="体力购买" size={[640, 560]}>
    {([1, 2] as const).map((way) => (
      <Card
        name={`nd_item${way}`}
        quality={way === 1 ? 'gold' : 'green'}
        size={[270, 400]}
        top={100}
        x={way === 1 ? -146 : 146}
      >
        <Box frame="ui/slot/green" size={[150, 150]} top={26}>
          <ItemIcon item={STAMINA} size={[124, 124]} />
          <Label name={`lb_num${way}`} size={34} align="right" right={10} bottom={4} />
        </Box>
        <Label name={`lb_limit${way}`} size={22} tone="soft" top={196} width={250} />
        {way === 1 ? (
          <Button
            name="btn_buy1"
            kind="gold"
            icon="itemOutLineIcon_2"
            text="x60"
            label="lb_start"
            size={[216, 92]}
            bottom={34}
          />
        ) : (
          <Button name="btn_buy2" kind="teal" icon="ui/video" text="免费" size={[216, 92]} bottom={34} />
        )}
      </Card>
    ))}
  </Sheet>
);
