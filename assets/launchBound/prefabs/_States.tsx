import { Img } from '#prefab/blocks';

/** The server status icons; the code shows one. */
export const States = () => (
  <node name="nd_state" size={[36, 36]} left={0}>
    {[1, 2, 3].map((state) => (
      <Img name={`img_state${state}`} frame={`launch/state/${state}`} size={[36, 36]} />
    ))}
  </node>
);
