/*
 * Builds three skill buttons in a row and a tutorial overlay for them. The root, the overlay and
 * each button start hidden, so nothing is seen until code turns on both the root and a button in
 * it. The root's component receives paths to the overlay and to the large rectangle inside it.
 */
import { Button, Img, Label, Row, Tip } from '#prefab/blocks';

/**
 * Three buttons with two gaps of 12 take 3 × 90 + 24 = 294, which fits the row's 330.
 */
const SIDE = 90;
/**
 * The overlay's name and both paths to it are built from this, so a rename here keeps them in
 * step.
 */
const GUIDE = 'nd_beastSkillMask';

/**
 * `seat` only goes into the node name, giving skill0 to skill2. The cancel button is a sibling of
 * `img_use`, not a child, so it stays outside the node that carries the skill's own Button.
 */
const Skill = ({ seat }: { seat: number }) => (
  <node name={`skill${seat}`} size={[SIDE, SIDE]} hidden>
    <Img
      name="img_sellect1"
      frame="ui/glow"
      size={[190, 190]}
      color={0xffe28a}
      components={{ ClipAnimation: { clips: ['clip:clips/pulse'], playOnLoad: true } }}
      hidden
    />
    <node name="img_use" size={[SIDE, SIDE]} components={{ Button: {} }}>
      <Img name="touxiang02" frame="beastIconQuality_2" size={[SIDE, SIDE]} />
      <Img name="icon" frame="beastSkill_1" size={[74, 74]} />
      <node name="sp" components={{ Skeleton: { data: 'rig:fx_ready' } }} hidden />
      <Img name="img_used" frame="beastIconQuality_1" size={[SIDE, SIDE]} color={0x1a1238} opacity={150} hidden />
    </node>
    <Button name="btn_skillClose" kind="red" text="取消" font={24} size={[98, 72]} y={62} hidden />
  </node>
);

/** The skill buttons of the beasts in this run, with their one-time tutorial tip. */
export const BeastSkillIcons = (
  <node
    name="gameUI_BeastSkillIcons"
    size={[330, SIDE]}
    components={{
      GameUI_BeastSkillIcons: { useGuideTip: `node:./${GUIDE}`, backGuideTip: `node:./${GUIDE}/rect_beastSkillMask` },
    }}
    hidden
  >
    <node name={GUIDE} hidden>
      <node name="rect_beastSkillMask" size={[2400, 3400]} />
      <Tip name="nd_tip" size={[440, 90]} y={120}>
        <Label name="lb_talk" text="点击守护灵头像可释放技能" size={28} />
      </Tip>
    </node>
    <Row gap={12} size={[330, SIDE]} live>
      {[0, 1, 2].map((seat) => (
        <Skill seat={seat} />
      ))}
    </Row>
  </node>
);
