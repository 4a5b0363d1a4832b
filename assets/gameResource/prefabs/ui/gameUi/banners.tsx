/*
 * Defines four battle banners as separate roots in one fragment: the boss warning and
 * introduction, the frenzy notice, the enemy introduction and the new-bullet notice. Each goes
 * through `Banner`, which stretches it over the screen and attaches a component under the banner's
 * own name, so renaming a banner also changes the component it asks for. The boss banner alone
 * blocks touches. The enemy and bullet notices also share `SideCard`, which puts them at the same
 * place on the left edge.
 */
import { Box, Img, Label, Rays, Tag } from '#prefab/blocks';
import type { Children } from '#prefab/node';

/**
 * Widget offsets that hold a banner to all four screen edges, so it follows screens of a different
 * size than 750 by 1625.
 */
const WHOLE = { left: 0, right: 0, top: 0, bottom: 0 };
/**
 * One higher than the layer that _GameOver.tsx gives to the result panel.
 */
const POP_LAYER = 2;

/** A banner over the running battle. Touches pass through unless `blocksInput` is set. */
const Banner = ({ name, blocksInput, children }: { name: string; blocksInput?: boolean; children: Children }) => (
  <node
    name={name}
    size={[750, 1625]}
    components={{
      Widget: WHOLE,
      ...(blocksInput ? { BlockInput: {} } : {}),
      [name]: { layerZIndex: POP_LAYER, ignoreAnima: true },
    }}
  >
    {children}
  </node>
);

/** Slides in from the left edge. */
const SideCard = ({ name, children }: { name: string; children: Children }) => (
  <node size={[470, 150]} left={0} top={260}>
    <Box name={name} frame="ui/shade" size={[470, 140]} x={-16}>
      {children}
    </Box>
  </node>
);

/**
 * In the boss banner, `bossWarning` and `bossIntro` sit at the same height and would overlap if
 * shown together. The bands are 1100 wide, so they run 175 past each side of the 750 design width.
 * The enemy description is anchored at its top edge, so wrapped text grows downward; from top 62
 * in a card 140 high, two lines of 29 fit and a third does not. In the bullet card, the quality
 * frame and the icon share a centre: 32 + 56 = 46 + 42 = 88.
 */
export default (
  <>
    <Banner name="PrefabUI_BossInfoTip" blocksInput>
      <node name="bossWarning" size={[750, 320]} y={120}>
        <Img frame="ui/band" sliced size={[1100, 250]} color={0xff5050} />
        <node components={{ AlphaAnimComp2D: { startAlpha: 0.35, speed: 1.6 } }}>
          <Img frame="skull" size={[92, 92]} x={-255} y={30} />
          <Label name="Label1" text="BOSS来袭 ！" size={66} tone="gold" y={30} />
          <Img frame="skull" size={[92, 92]} x={255} y={30} />
        </node>
        <Label name="Label2" text="警惕！强大的首领出现，击败他！" size={30} y={-54} />
      </node>
      <node name="bossIntro" size={[750, 520]} y={120}>
        <Img name="img_bossback" frame="ui/band" sliced size={[1100, 400]} />
        <Rays name="img_light" size={[620, 620]} x={-190} color={0xff8a5c} speed={20} />
        <Img
          name="icon_boss"
          size={[290, 290]}
          x={-190}
          components={{ ClipAnimation: { clips: ['clip:clips/pulse'], playOnLoad: true } }}
        />
        <Label name="lb_bossName" size={54} tone="gold" x={150} y={56} width={380} />
        <Label name="lb_bossDesc" size={28} wrap x={150} y={-40} width={370} lineHeight={40} />
      </node>
    </Banner>

    <Banner name="PrefabUI_KuangbaoTip">
      <node name="bossWarning" size={[750, 320]} y={120}>
        <Img frame="ui/band" sliced size={[1100, 220]} color={0xff3b3b} />
        <node components={{ AlphaAnimComp2D: { startAlpha: 0.35, speed: 1.6 } }}>
          <Img frame="fire" size={[110, 110]} x={-240} />
          <Label name="Label1" text="狂暴模式" size={76} tone="gold" />
          <Img frame="fire" size={[110, 110]} x={240} />
        </node>
      </node>
    </Banner>

    <Banner name="PrefabUI_EnemyInfoTip">
      <SideCard name="enemy_intro">
        <Img name="icon_enemy" size={[116, 116]} left={28} />
        <Label name="lb_enemyName" size={32} tone="gold" align="left" left={160} top={16} width={290} />
        <Label
          name="lb_enemyDesc"
          size={22}
          align="left"
          wrap
          anchor={[0.5, 1]}
          left={160}
          top={62}
          width={290}
          lineHeight={29}
        />
      </SideCard>
    </Banner>

    <Banner name="PrefabUI_BulletNewInfoTip">
      <SideCard name="nd_bullet">
        <Img name="icon_quality" size={[112, 112]} left={32} />
        <Img name="icon" size={[84, 84]} left={46} />
        <Tag name="new_zidan" text="NEW" font={20} left={16} top={2} />
        <Label text="新子弹" size={28} tone="gold" align="left" left={170} top={28} />
        <Label name="lb_name" size={36} align="left" left={170} top={70} width={270} />
      </SideCard>
    </Banner>
  </>
);
