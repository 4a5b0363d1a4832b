/*
 * Checks List end to end: real scenes run through the director, and the tests look at the nodes
 * that end up on screen. A fresh list is built before each test, and tests that need other
 * settings replace it through the same builder. Time passes only when a test ticks the director,
 * so animations can be stopped halfway or run to their end. Positions are read in world units and
 * turned into distances from the upper edge of the list.
 */
import { beforeEach, expect, test } from 'vitest';
import { Component, director, Label, List, Node, ScrollView, touches } from '../index.ts';

class Row extends Component {
  static left: number[] = [];
  index = -1;
  override onDisable(): void {
    Row.left.push(this.index);
  }
}

let list: List;
let drawn: number[];

/** A list 300 wide and 250 high with rows of 280 by 50. */
function makeList(settings: Partial<List> = {}): List {
  const scene = new Node('Scene');
  const node = scene.add(new Node('list').setSize(300, 250));
  const template = new Node('row').setSize(280, 50);
  template.addComponent(Label);
  template.addComponent(Row);
  // The render callback pushes to this variable, not to a captured array, so a test can assign a
  // new array to count only later draws.
  drawn = [];
  const made = node.addComponent(List, {
    template,
    render: (row, index) => {
      (row.get(Label) as Label).text = `${index}`;
      (row.get(Row) as Row).index = index;
      drawn.push(index);
    },
    ...settings,
  });
  director.run(scene);
  return made;
}

const run = (seconds: number): void => {
  // Steps of 1/60 s: run(0.1) is 6 frames, which ends inside a removal (0.22 s) or a page turn
  // (0.35 s); run(0.5) is 30 and outlasts either.
  for (let i = 0; i < seconds * 60; i++) director.tick(1 / 60);
};
const shown = (): number[] => list.visible.map(({ index }) => index);
const top = (index: number): number => {
  const row = list.rowAt(index) as Node;
  // 125 is half the list's height of 250. Row 1 has its centre at y = 50, so 125 - 50 - 25 gives
  // 50. This holds only while the list is 250 high.
  return Math.round(125 - row.toWorld().y - (list.heightOf?.(index) ?? 50) / 2);
};

beforeEach(() => {
  Row.left = [];
  list = makeList();
});

test('thousands of rows use only the few visible nodes, and a row that is disabled still knows its index', () => {
  list.count = 5000;
  // Rows 0 to 4 fill the 250 units; row 5 counts as visible too, because it starts exactly at the
  // lower edge.
  expect(shown()).toEqual([0, 1, 2, 3, 4, 5]);
  expect([0, 1, 4].map(top)).toEqual([0, 50, 200]);

  list.scrollTo(2000);
  expect(shown()).toEqual([2000, 2001, 2002, 2003, 2004, 2005]);
  expect(top(2000)).toBe(0);
  // The old rows are dropped before new ones are drawn, so each still holds its old index when it
  // is disabled.
  expect(Row.left).toEqual([0, 1, 2, 3, 4, 5]);
  expect(list.node.find('content')?.children.length).toBeLessThan(8);
  expect(list.rowAt(2001)?.get(Label)?.text).toBe('2001');

  list.scrollTo(1000, 0.5, 20);
  run(0.6);
  expect(top(1000)).toBe(20);
  // The index is limited to 4999, and the offset to 250000 - 250, which leaves the last row at 200
  // instead of at the top.
  list.scrollTo(99999);
  expect(top(4999)).toBe(200);
});

test('setting the count redraws the visible rows, also when it is unchanged, and clamps the scroll offset', () => {
  list.count = 10;
  drawn = [];
  list.count = 10;
  expect(drawn).toEqual([0, 1, 2, 3, 4, 5]);
  list.scrollTo(9);
  list.count = 6;
  // Six rows are 300 long, so the offset falls from 250 to 50 and row 1 moves to the top.
  expect([top(1), top(5)]).toEqual([0, 200]);
  list.count = 0;
  expect(shown()).toEqual([]);
});

test('changes made while the list is hidden are drawn when it is shown', () => {
  list.node.active = false;
  list.count = 100;
  list.scrollTo(50);
  expect(drawn).toEqual([]);
  list.node.active = true;
  expect(top(50)).toBe(0);
});

test('a list that is shown again starts with its first row, or where its page scrolls it; a paged one keeps its page', () => {
  class Page extends Component {
    row = 0;
    override onEnable(): void {
      list.count = 100;
      if (this.row > 0) list.scrollTo(this.row);
    }
  }
  const { node } = list;
  const page = (node.parent as Node).add(new Node('page'), 0).addComponent(Page);
  page.node.add(node);
  const showAgain = (row: number): number[] => {
    // Leaves from the far end, so that an offset kept by mistake would show in the result.
    list.scrollTo(99);
    page.node.active = false;
    page.row = row;
    page.node.active = true;
    return [...shown(), top(row)];
  };
  expect(showAgain(0)).toEqual([0, 1, 2, 3, 4, 5, 0]);
  expect(showAgain(40)).toEqual([40, 41, 42, 43, 44, 45, 0]);
  list.paged = true;
  list.page = 7;
  run(0.5);
  node.active = false;
  node.active = true;
  expect([list.page, top(7)]).toEqual([7, 0]);
});

// The last two columns are row indexes and their expected tops. Heights of 50, 60 and 70 put row 3
// at 180. With two columns, row 8 is in the fifth line: 20 + 4 * 55 = 240. Cells 90 wide fit three
// times into 300, so row 3 opens the second line.
test.each([
  ['rows of different heights', { heightOf: (i: number) => 50 + i * 10 }, [0, 1, 2, 3], [0, 50, 110, 180]],
  [
    'two columns with gaps and a margin',
    { columns: 2, spacing: [10, 5], padding: [20, 0, 0, 0] },
    [0, 1, 2, 8],
    [20, 20, 75, 240],
  ],
  ['as many columns as fit', { columns: 0, template: new Node('cell').setSize(90, 50) }, [0, 2, 3], [0, 0, 50]],
] as [string, Partial<List>, number[], number[]][])('%s', (_name, settings, rows, tops) => {
  list = makeList({ render: null, ...settings });
  list.count = 30;
  expect(rows.map(top)).toEqual(tops);
});

test('a grid is centred, and a horizontal list runs to the right', () => {
  list = makeList({ columns: 2, spacing: [10, 0], template: new Node('cell').setSize(90, 50), render: null });
  list.count = 4;
  // Two cells of 90 and a gap of 10 take 190, so the centres lie 50 to either side of the middle.
  expect([0, 1].map((i) => list.rowAt(i)?.toWorld().x)).toEqual([-50, 50]);
  list = makeList({ direction: 'horizontal', template: new Node('cell').setSize(100, 50), render: null });
  list.count = 50;
  expect(shown()).toEqual([0, 1, 2, 3]);
  expect([0, 1].map((i) => list.rowAt(i)?.toWorld())).toEqual([
    { x: -100, y: 0 },
    { x: 0, y: 0 },
  ]);
});

test('taps select within the limits of the mode, and setting the selection is like a tap', () => {
  const told: unknown[] = [];
  const tap = (index: number) => list.rowAt(index)?.emit('touchend');
  list.onSelect = (row, index, previous, on) => told.push([list.indexOf(row as Node), index, previous, on]);
  list.onLimit = () => told.push('limit');
  list.count = 5;
  tap(1);
  expect(told).toEqual([]);

  list.select = 'single';
  tap(1);
  tap(1);
  list.selected = 3;
  expect(list.selected).toBe(3);
  // splice(0) returns the calls and empties the array for the next step. The second tap on row 1
  // is missing because `repeat` is off.
  expect(told.splice(0)).toEqual([
    [1, 1, -1, true],
    [3, 3, 1, true],
  ]);
  list.repeat = true;
  tap(3);
  expect(told.splice(0)).toEqual([[3, 3, 3, true]]);

  list.resetSelection();
  list.select = 'multiple';
  list.limit = 2;
  // Rows 0 and 2 reach the limit, 4 is refused and does not become the previous row, and the
  // second tap on 0 deselects it.
  for (const index of [0, 2, 4, 0]) tap(index);
  expect(list.selected).toEqual([2]);
  expect(told).toEqual([[0, 0, -1, true], [2, 2, 0, true], 'limit', [0, 0, 2, false]]);
});

test('removed rows fade one after the other before the rest is drawn', () => {
  const data = ['a', 'b', 'c', 'd', 'e'];
  list.render = (row, index) => {
    (row.get(Label) as Label).text = data[index] as string;
  };
  list.count = 5;
  list.remove(3, () => {
    data.splice(3, 1);
    // Requested while the first removal is ending, so it waits for the redraw; its index 1 refers
    // to the data without 'd'.
    list.remove(1, () => data.splice(1, 1));
  });
  run(0.1);
  expect(list.rowAt(3)?.opacity).toBeLessThan(255);
  expect(top(4)).toBeLessThan(200);
  run(0.5);
  expect(list.count).toBe(3);
  expect(list.visible.map(({ row }) => [row.get(Label)?.text, row.opacity])).toEqual([
    ['a', 255],
    ['c', 255],
    ['e', 255],
  ]);
});

test('pages turn one at a time and report their number', () => {
  list = makeList({ paged: true, template: new Node('page').setSize(300, 250), render: null });
  const pages: number[] = [];
  list.onPage = (page) => pages.push(page);
  list.count = 400;
  list.page++;
  run(0.5);
  expect((list.node.get(ScrollView) as ScrollView).offset.y).toBe(250);
  const scroll = list.node.get(ScrollView) as ScrollView;
  // Offset 5000 would be page 20, but a snap goes at most one page from the current page 1. The
  // call also changes the page, hence the 2 reported below.
  expect(scroll.snap?.({ x: 0, y: 5000 })).toEqual({ x: 0, y: 500 });
  list.count = 2;
  expect([pages, list.page]).toEqual([[1, 2, 1], 1]);
});

test('a page turn that a tap interrupts is completed', () => {
  list = makeList({ paged: true, template: new Node('page').setSize(300, 250), render: null });
  list.count = 5;
  list.page++;
  run(0.1);
  touches.tap(10, 10);
  run(0.5);
  // The page number changes when the turn starts; it is the offset of 250 that proves the turn was
  // finished.
  expect([list.page, list.node.get(ScrollView)?.offset.y]).toEqual([1, 250]);
});

test('the mouse wheel turns a paged list by one page, however far it is spun', () => {
  list = makeList({ paged: true, template: new Node('page').setSize(300, 250), render: null });
  list.count = 5;
  const pages = [3, 900, -40].map((delta) => {
    for (let i = 0; i < 3; i++) touches.wheel(10, 10, 0, delta);
    run(0.5);
    return list.page;
  });
  expect(pages).toEqual([1, 2, 1]);
});

test('a list whose height changes still starts with the same row', () => {
  list.count = 10;
  const starts = [0, 3].map((row) => {
    list.scrollTo(row);
    list.node.setSize(300, 100);
    // Measured by hand, since `top` assumes a height of 250: here half the list is 50 and half a
    // row is 25.
    const seen = [shown(), 50 - (list.rowAt(row) as Node).toWorld().y - 25];
    list.node.setSize(300, 250);
    return seen;
  });
  expect(starts).toEqual([
    [[0, 1, 2], 0],
    [[3, 4, 5], 0],
  ]);
});
