/*
 * A bag cell for an item, with a pulsing badge that juts 6 past the top right corner and starts
 * hidden.
 */
import { Badge, ItemIcon } from '#prefab/blocks';
import { Cell } from './_Cell.tsx';

export default (
  <Cell name="PrefabUI_BagItem" components={{ PrefabUI_BagItem: {} }}>
    <ItemIcon size={[116, 116]} framed counted exact />
    <Badge
      right={-6}
      top={-6}
      hidden
      components={{ ClipAnimation: { clips: ['clip:clips/pulse'], playOnLoad: true } }}
    />
  </Cell>
);
