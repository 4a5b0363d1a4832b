/*
 * Shows the rules as rich text inside a scroll view, so the text may be longer than the sheet.
 */
import { Rich, Scroll } from '#prefab/blocks';
import { Sheet } from './_Sheet.tsx';

export default (
  <Sheet name="PrefabTip_Rule" title="规则说明" size={[660, 840]}>
    <Scroll name="sc_rule" frame="ui/inset" padding={[22, 24, 22, 24]} top={84} bottom={38} left={34} right={34}>
      <Rich name="rt_rule" size={26} width={536} lineHeight={42} />
    </Scroll>
  </Sheet>
);
