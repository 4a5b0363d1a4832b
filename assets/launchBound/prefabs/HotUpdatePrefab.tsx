import { Bar, Box, Label } from '#prefab/blocks';

/** Shows the download of a newer version. */
export default (
  <node name="HotUpdatePrefab" components={{ HotUpdatePrefab: {} }}>
    <Box name="nd_loading" size={[640, 150]} hidden>
      <Label name="lb_loadingtitle" text="加载资源中" size={32} top={0} />
      <Bar name="pb_loading" size={[620, 40]} progress={0} y={-10} />
      <Label name="lb_loading" size={26} bottom={0} />
    </Box>
  </node>
);
