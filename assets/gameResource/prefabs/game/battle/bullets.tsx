/*
 * Generates one bullet prefab for each entry of `BULLET_IDS` and one trail prefab for each flag,
 * all as separate roots in one fragment.
 */
import { BULLET_IDS } from '#art/bullets';
import { Img } from '#prefab/blocks';

/**
 * Each flag names both a prefab and its picture: 'Ice' gives PrefabsGame_BulletStreak_Ice with the
 * frame game/streak/Ice.
 */
const FLAGS = ['Physics', 'Ice', 'Fire', 'Wind', 'Lightning', 'All'];

/** Bullet pictures point right; the code rotates `img` to the direction of flight. */
const Bullet = ({ id }: { id: number | string }) => (
  <node name={`PrefabsGame_Bullet${id}`} components={{ Bullet: { img: 'node:img' } }}>
    <node name="img">
      <Img frame={`game/bullet/${id}`} size={[46, 46]} angle={-45} />
    </node>
  </node>
);

const Streak = ({ flag }: { flag: string }) => (
  <node name={`PrefabsGame_BulletStreak_${flag}`}>
    <node
      name="trail"
      components={{ Trail: { width: 14, frame: `frame:game/streak/${flag}` }, MotionSpeed2D: { time: 0.15 } }}
    />
  </node>
);

export default (
  <>
    {BULLET_IDS.map((id) => (
      <Bullet id={id} />
    ))}
    {FLAGS.map((flag) => (
      <Streak flag={flag} />
    ))}
  </>
);
