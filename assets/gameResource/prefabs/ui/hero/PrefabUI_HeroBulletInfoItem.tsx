/*
 * Wraps the shared stage row and adds a star button, whose bright and faded images overlap; the
 * faded one shows at first.
 */
import { Img } from '#prefab/blocks';
import { ROW, StageRow } from './_StageRow.tsx';

export default (
  <node name="PrefabUI_HeroBulletInfoItem" size={ROW} components={{ PrefabUI_HeroBulletInfoItem: {} }}>
    <StageRow />
    <node name="btn_extends" size={[64, 64]} right={74} components={{ Button: {} }}>
      <Img name="img_active" frame="hero_star_1" size={[52, 52]} hidden />
      <Img name="img_disable" frame="hero_star_1" size={[52, 52]} opacity={90} />
    </node>
  </node>
);
