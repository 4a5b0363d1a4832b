import { Img } from '#prefab/blocks';

/** The highlight of a rare item: a sweeping light ("img_light") and sparkles ("star"). */
export const Shine = ({ size, star = 'star' }: { size: number; star?: string }) => (
  <>
    <node name="nd_mask" size={[size, size]} components={{ Mask: {} }} hidden>
      <Img
        name="img_light"
        frame="ui/sheen"
        size={[34, 190]}
        angle={-45}
        opacity={170}
        components={{ Sprite: { material: 'add' } }}
      />
    </node>
    <node
      name={star}
      components={{ Particles: { effect: 'particles:particles/precious', playOnLoad: false } }}
      hidden
    />
  </>
);
