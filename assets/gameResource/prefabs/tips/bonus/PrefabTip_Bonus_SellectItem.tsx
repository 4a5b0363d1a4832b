import { Box, Img, Label, Rich } from '#prefab/blocks';
import { SourceHero, Stars } from './_Bonus.tsx';

/** A card of the bonus choice. */
export default (
  <node
    name="PrefabTip_Bonus_SellectItem"
    size={[228, 420]}
    components={{ PrefabTip_Bonus_SellectItem: {}, Button: { pressScale: 0.95 } }}
  >
    <node name="nd_show" size={[228, 420]}>
      <Img name="icon_bonusQualityBg" sliced size={[228, 420]} />
      <Label name="lb_name" size={29} width={204} top={20} />
      <node name="nd_icon" size={[130, 130]} top={66}>
        <Img name="icon_bonusBg" size={[130, 130]} />
        <Img name="icon" size={[96, 96]} />
      </node>
      <SourceHero side={150} y={68} />
      <Label name="lb_heroName" size={23} tone="gold" width={200} top={204} hidden />
      <Stars blinks top={202} side={36} />
      <Img name="sheet" frame="ui/sheet" sliced size={[212, 168]} top={242} />
      <Rich
        name="rt_desc"
        size={22}
        tone="brown"
        align="center"
        width={198}
        top={248}
        anchor={[0.5, 1]}
        lineHeight={29}
      />
      <node name="nd_lock" size={[228, 420]} hidden>
        <Box frame="ui/pill" size={[216, 64]} top={178}>
          <Img name="suo" frame="ui/lock" size={[40, 40]} left={14} />
          <Label name="lb_lockDesc" size={21} wrap width={150} left={58} align="left" />
        </Box>
      </node>
    </node>
  </node>
);
