import { Img } from '#prefab/blocks';

/** A hero beside the fire, with a shadow. */
export default (
  <node name="PrefabUI_HeroTeamAvator" components={{ PrefabUI_HeroTeamAvator: {} }}>
    <node name="nd_shodow" y={-50}>
      <Img frame="ui/shadow" size={[120, 44]} x={14} y={12} angle={12} />
      <Img frame="ui/shadow" size={[92, 30]} />
    </node>
    <node name="spine" y={-52} components={{ SpineDelegateComponent: {} }} />
  </node>
);
