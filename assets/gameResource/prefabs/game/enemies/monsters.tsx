import { Img, Label } from '#prefab/blocks';

interface MonsterProps {
  name: string;
  component: string;
  /** Offset of the feet from the centre of the anchor cell. */
  feet: [x: number, y: number];
  /** Width of its shadow. */
  shade: number;
  /** Scale of the skeleton. */
  scale?: number;
  /** y of the status icons above the head. */
  top: number;
}

/** A monster, centred on its anchor cell. The code adds the skeleton. */
const Monster = ({ name, component, feet: [x, y], shade, scale = 1, top }: MonsterProps) => (
  <node name={name} components={{ [component]: {} }}>
    <Img name="shodow" frame="ui/shadow" size={[shade, shade * 0.32]} x={x} y={y + 2} />
    <node name="body" x={x} y={y} scale={scale}>
      <Img name="wait" frame="ui/glow" size={[70, 70]} y={34} opacity={130} />
      <node name="spine" />
    </node>
    <node name="nd_topBuff" x={x} y={top} />
  </node>
);

/** Column and row of each part's cell from the centre of the ranked boss. */
const PARTS = [-1, 1].flatMap((column) => [1, 0, -1].map((row) => [column, row] as const));
const CELL = 98;

/** The ranked boss. The number of hits its weak part can still take is shown over that part. */
const RankBoss = (
  <node name="PrefabsGame_RankBoss" components={{ Enemy_SceneItem_RankBoss: {} }}>
    <Img name="shodow" frame="ui/shadow" size={[280, 90]} y={-112} />
    <node name="body" y={-128} scale={1.12}>
      <node name="spine" />
    </node>
    <node name="nd_hps">
      {PARTS.map(([column, row], part) => (
        <>
          <Img
            name={`img_hp${part}`}
            frame="game/effect/ring"
            color={0xffe14a}
            size={[112, 112]}
            x={column * CELL}
            y={row * CELL}
            components={{ ClipAnimation: { clips: ['clip:clips/pulse'], playOnLoad: true } }}
            hidden
          />
          <Label name={`lb_hp${part}`} digits size={44} x={column * CELL} y={row * CELL} hidden />
        </>
      ))}
    </node>
  </node>
);

export default (
  <>
    <Monster
      name="PrefabsGame_Enemy_MonsterNormal"
      component="Enemy_MonsterNormal"
      feet={[0, -36]}
      shade={84}
      top={48}
    />
    <Monster
      name="PrefabsGame_Enemy_MonsterBig"
      component="Enemy_MonsterBig"
      feet={[49, -34]}
      shade={176}
      scale={2.1}
      top={142}
    />
    <Monster name="PrefabsGame_Boss" component="Enemy_Boss" feet={[0, -112]} shade={250} top={128} />
    <Monster
      name="PrefabsGame_RankMonster"
      component="Enemy_SceneItem_RankMonster"
      feet={[0, -36]}
      shade={84}
      top={48}
    />
    {RankBoss}
  </>
);
