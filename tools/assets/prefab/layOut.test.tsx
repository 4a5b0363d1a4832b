/*
 * Builds small trees of blocks, runs them through `layOut` and compares the result with positions,
 * settings and names worked out by hand. The first cases check numbers through `places`, which
 * reads the root's direct children. The later ones look up single nodes with `find` and their
 * component settings with `settingsOf`, to check widgets, node references and windows.
 */
import { describe, expect, it } from 'vitest';
import type { PrefabNode } from '../../../engine/assets/formats.ts';
import { Bar, Box, Button, Column, Page, Row, Use, Window } from './blocks.ts';
import { layOut } from './layOut.ts';
import type { SourceNode } from './node.ts';

/**
 * `layOut` omits values that equal 0, so they are filled in again before comparing.
 */
const places = (root: SourceNode): number[][] =>
  (layOut(root).children ?? []).map(({ x = 0, y = 0, width = 0, height = 0 }) => [x, y, width, height]);

const tile = <node size={[20, 10]} />;

describe('lays out', () => {
  // Expected rows are x, y, width and height, measured from the parent's centre with y upwards. In
  // the first case the tiles and the gap need 50 of 100, so 25 stays free on the left; the first
  // tile's centre is at 35, which is 35 - 50 = -15.
  it.each<[string, SourceNode, number[][]]>([
    [
      'a row in its middle',
      <Row size={[100, 50]} gap={10}>
        {tile}
        {tile}
      </Row>,
      [
        [-15, 0, 20, 10],
        [15, 0, 20, 10],
      ],
    ],
    [
      'a column from the top',
      <Column size={[40, 60]} gap={5} justify="start" align="start">
        {tile}
        {tile}
      </Column>,
      [
        [-10, 25, 20, 10],
        [-10, 10, 20, 10],
      ],
    ],
    [
      'children that share what is left',
      <Row size={[100, 10]}>
        {tile}
        <node grow={1} size={[0, 10]} />
      </Row>,
      [
        [-40, 0, 20, 10],
        [10, 0, 80, 10],
      ],
    ],
    [
      'distances of edges',
      <Box size={[100, 60]}>
        <node size={[20, 10]} right={5} top={5} />
      </Box>,
      [[35, 20, 20, 10]],
    ],
    [
      'two edges that stretch',
      <Box size={[100, 60]}>
        <node left={10} right={20} height={10} />
      </Box>,
      [[-5, 0, 70, 10]],
    ],
    [
      'a child with a place of its own in a row',
      <Row size={[100, 10]}>
        {tile}
        <node x={7} size={[5, 5]} />
      </Row>,
      [
        [0, 0, 20, 10],
        [7, 0, 5, 5],
      ],
    ],
  ])('%s', (_, source, expected) => {
    expect(places(source)).toEqual(expected);
  });

  // Padding counts on both sides: 5 + 20 + 10 + 20 + 5 = 60 wide and 5 + 10 + 5 = 20 high. With
  // the parent's anchor on its left edge, a child at left 0 has its centre at x = 10, not -40.
  it('nodes grow with their content and are positioned by their anchor', () => {
    const row = (
      <Row gap={10} padding={5}>
        {tile}
        {tile}
      </Row>
    );
    expect([row.width, row.height]).toEqual([60, 20]);
    expect(
      places(
        <Box size={[100, 10]} anchor={[0, 0.5]}>
          <node left={0} size={[20, 10]} />
        </Box>,
      ),
    ).toEqual([[10, 0, 20, 10]]);
  });
});

/**
 * Depth first, and the first match wins, so the names looked up should be unique in the tested
 * tree.
 */
const find = (node: PrefabNode, name: string): PrefabNode | undefined =>
  node.name === name ? node : node.children?.map((child) => find(child, name)).find(Boolean);
const settingsOf = (node: PrefabNode | undefined, type: string): Record<string, unknown> | undefined =>
  node?.components?.find((one) => one.type === type)?.settings;

// Being pinned is passed on from parent to child: "inside" has no edge distances, so its own child
// gets a fixed position and no widget, although it sets `top`.
it('pins the children at the edges of a page to the real screen', () => {
  const page = layOut(
    <Page name="Home" back={false}>
      <node name="foot" size={[750, 100]} bottom={20} />
      <Box name="inside" size={[100, 100]}>
        <node name="fixed" size={[10, 10]} top={0} />
      </Box>
    </Page>,
  );
  expect(settingsOf(find(page, 'foot'), 'Widget')).toEqual({ bottom: 20 });
  expect(settingsOf(find(page, 'fixed'), 'Widget')).toBeUndefined();
});

// The same `cell` object is placed three times, so its paths must come from the place in the tree
// and not from the source node. The two siblings named "a" are told apart by index, while "other"
// is unique and keeps its name.
it('resolves node references in settings, also below equal names and in reused prefabs', () => {
  const cell = <Bar name="pb" size={[50, 20]} />;
  const root = layOut(
    <node name="Root">
      <node name="a">{cell}</node>
      <node name="a">{cell}</node>
      <Use of={cell} name="other" />
    </node>,
  );
  const bars = [root.children?.[0]?.children?.[0], root.children?.[1]?.children?.[0], root.children?.[2]];
  expect(bars.map((bar) => settingsOf(bar, 'ProgressBar')?.bar)).toEqual([
    'node:#0/pb/bar',
    'node:#1/pb/bar',
    'node:other/bar',
  ]);
});

it('creates windows that the panel manager can show and close', () => {
  const window = layOut(
    <Window name="PrefabTip_A" size={[400, 300]} layer="PopLayer" title="提示">
      <Button name="btn_ok" text="确定" />
    </Window>,
  );
  expect(settingsOf(window, 'PrefabTip_A')).toEqual({ layerZIndex: 2, btn_closeSelf: 'node:Panel/btn_close' });
  expect(find(window, 'Panel')?.children?.map(({ name }) => name)).toEqual(['btn_ok', 'title', 'btn_close']);
});
