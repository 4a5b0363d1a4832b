/*
 * Takes one list through two `refreshList` calls, first with four records and then with two, and
 * compares the visible texts and the reported selections after each.
 */
import { expect, test } from 'vitest';
import { director, Label, List, Node } from '#engine';
import { ListItemRender } from './ListItemRender.ts';
import { refreshList, TopOrBottomType } from './refreshList.ts';

class Row extends ListItemRender<string> {
  protected onRender(data: string): void {
    this.setText(this.node, data);
  }
}

test('a list renders records, removes rows one after the other, and selects', () => {
  // A height of 200 fits four rows of 50, so all four records can be visible together.
  const node = new Node('list').setSize(200, 200);
  const template = new Node('row').setSize(200, 50);
  template.addComponent(Label);
  const list = node.addComponent(List, { template });
  director.run(new Node('Scene'));
  director.scene?.add(node);
  const texts = () => list.visible.map(({ row }) => row.get(Label)?.text);
  const chosen: number[] = [];
  refreshList(list, ['a', 'b', 'c', 'd'], Row, {
    selectedMode: 'single',
    defaultSelected: 2,
    selectedFun: (_row, index) => chosen.push(index),
  });
  expect([texts(), chosen]).toEqual([['a', 'b', 'c', 'd'], [2]]);
  // Indexes 3 and 1 of a, b, c, d are d and b, which leaves a and c.
  refreshList(list, ['a', 'c'], null, { delIndexes: [3, 1], topOrBottom: TopOrBottomType.Top, defaultSelected: 5 });
  // Sixty ticks simulate one second, in which the row removals finish.
  for (let i = 0; i < 60; i++) director.tick(1 / 60);
  expect([texts(), chosen]).toEqual([['a', 'c'], [2]]);
});
