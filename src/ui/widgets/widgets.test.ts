/*
 * Runs the widgets on a test stage with simulated touches and time, and checks what they show and
 * report. Before each test a new stage opens with the small prefabs declared here; tests add
 * instances of them, or of game prefabs such as `RewardItem`, below `UIRoot`. After an input the
 * stage has to be run for some time before the result is read, since holding, page loading and
 * animation take time. The stage is shared through one variable, so helpers read it when they are
 * called.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { components, instantiate, Label, type Node, Sprite, touches } from '#engine';
import { EItemID } from '#shell/data/ItemConst';
import '../components.ts';
import { PrefabLoad } from '../assets/PrefabLoad.ts';
import { UIBase } from '../panels/UIBase.ts';
import { ui } from '../panels/ui.ts';
import { type TestNode, TestStage, testPanel } from '../TestStage.testing.ts';
import type { HeroIconInfo } from '../uiHooks.ts';
import { HeroSkillIcon, type SkillLook } from './HeroSkillIcon.ts';
import { ItemComponent } from './ItemComponent.ts';
import { NumberChangeComp } from './NumberChangeComp.ts';
import { SellectNumberComp } from './SellectNumberComp.ts';
import { setTabArr, type TabComponent } from './TabComponent.ts';

/**
 * The size matters: taps go to the node's position on the screen, so it needs an area to hit.
 */
const button = (name: string, x: number): TestNode => ({
  name,
  x,
  width: 80,
  height: 80,
  components: [{ type: 'Button' }],
});

/**
 * Settings such as `node:sub` name a child of the same prefab, so renaming a child means changing
 * its setting too.
 */
const PANELS: TestNode[] = [
  {
    name: 'Picker',
    components: [
      { type: 'SellectNumberComp', settings: { btn_sub: 'node:sub', btn_add: 'node:add', ed_num: 'node:num' } },
    ],
    children: [button('sub', -100), button('add', 100), { name: 'num', components: [{ type: 'EditBox' }] }],
  },
  {
    name: 'Tab',
    width: 100,
    height: 80,
    children: ['normal', 'selected', 'red'].map((name) => ({ name, components: [{ type: 'Label' }] })),
  },
  ...['Page1', 'Page2'].map((name) => ({
    name,
    components: [{ type: 'TestPage', settings: { ignoreAnima: true } }],
  })),
  { name: 'Number', components: [{ type: 'Label', settings: { text: 'x12' } }, { type: 'NumberChangeComp' }] },
];

let stage: TestStage;

// The panels name `TestPage` as a component, so it has to be registered before the first stage
// opens.
beforeAll(() => components.register({ TestPage: class extends UIBase {} }));

beforeEach(async () => {
  stage = await new TestStage().open(PANELS);
});

// Restoring the mocks also gives `ui.open` back to later tests, since one test replaces it.
afterEach(() => {
  vi.restoreAllMocks();
  stage.close();
});

/**
 * The default parent is looked up at each call and therefore belongs to the current test's stage.
 */
async function put(name: string, parent: Node = stage.scene.child('UIRoot') as Node): Promise<Node> {
  return parent.add(instantiate(await PrefabLoad.Instance.loadAssets(name)));
}

const positionOf = (name: string) => (stage.scene.find(name) as Node).toWorld();

/**
 * Goes through the touch system instead of emitting an event, so the node's position and size are
 * tested as well.
 */
async function tap(name: string): Promise<void> {
  const { x, y } = positionOf(name);
  touches.tap(x, y);
  await stage.run(0.05);
}

test('a number is picked by taps, by holding and by typing', async () => {
  const values: number[] = [];
  const picker = (await put('Picker')).get(SellectNumberComp) as SellectNumberComp;
  picker.initShow(1, 1, 5, (value) => values.push(value));
  for (const name of ['sub', 'add', 'add']) await tap(name);
  // The tap on `sub` at the minimum of 1 reports nothing, and neither does `initShow`; the two
  // taps on `add` report 2 and 3. `splice(0)` also empties the list for the next part.
  expect(values.splice(0)).toEqual([2, 3]);

  picker.initShow(1, 1, 100, (value) => values.push(value));
  const { x, y } = positionOf('add');
  touches.start(x, y);
  // A held button must wait before it repeats: nothing is reported after 0.4 seconds, but more
  // than eight values are by the end.
  await stage.run(0.4);
  expect(values).toEqual([]);
  await stage.run(0.3);
  touches.end(x, y);
  await stage.run(0.1);
  expect(values.length).toBeGreaterThan(8);
  // Steps of one from 1 make the first report 2, so nine reports would end at 10. A skipped or
  // repeated value breaks this equation.
  expect(values.at(-1)).toBe(values.length + 1);

  const field = stage.scene.find('num') as Node;
  // With the range 1 to 100, "0" becomes 1 and "999" becomes 100. "none" is no number, so the
  // previous 100 is reported again.
  for (const text of ['0', '999', 'none']) field.emit('edit-done', text);
  expect(values.slice(-3)).toEqual([1, 100, 100]);
});

test('a tab reports its selection, can be refused, and replaces the previous page', async () => {
  const root = stage.scene.child('UIRoot') as Node;
  // Both containers are instances of `Tab`, so the page container also has the children `normal`,
  // `selected` and `red`.
  const [container, pages] = [root.add(await put('Tab')), root.add(await put('Tab'))];
  const chosen: unknown[] = [];
  const build = async (): Promise<TabComponent> => {
    // The third tab has no panel and is the one that `preSelectFunc` refuses.
    const tabs = setTabArr({
      container,
      itemOpts: [testPanel('Page1'), testPanel('Page2'), undefined].map((panelName, i) => ({
        id: i,
        text: `第${i}页`,
        panelName,
        panelData: {},
      })),
      templateNode: instantiate(await PrefabLoad.Instance.loadAssets('Tab')),
      selectFunc: (id) => chosen.push(id),
      preSelectFunc: (id) => id !== 2,
      uiContainer: pages,
      selectIndex: 0,
    });
    await stage.run(0.1);
    return tabs;
  };
  const tabs = await build();
  const faces = () => tabs.items.map((tab) => tab.child('selected')?.active);
  // Counts active pages by name, because the container's own labels are active children too.
  const open = () =>
    pages.children.filter(({ active, name }) => active && name.startsWith('Page')).map(({ name }) => name);
  expect([tabs.items[1]?.child('normal')?.get(Label)?.text, faces(), open()]).toEqual([
    '第1页',
    [true, false, false],
    ['Page1'],
  ]);
  // The second tap on tab 1 must not report again and tab 2 is refused, so only 1 joins the 0
  // reported for the initial selection.
  for (const index of [1, 1, 2]) {
    tabs.items[index]?.emit('touchend');
    await stage.run(0.1);
  }
  expect([chosen, faces(), open()]).toEqual([[0, 1], [false, true, false], ['Page2']]);
  // Quick fingers: the page of the first tap must not come after that of the second.
  tabs.items[0]?.emit('touchend');
  tabs.items[1]?.emit('touchend');
  await stage.run(0.2);
  expect(open()).toEqual(['Page2']);
  // Hiding the tabs must also close the page they opened, although it lives in another container.
  container.active = false;
  await stage.run(0.1);
  expect(open()).toEqual([]);
});

test.each([
  [EItemID.GOLD, 'itemIcon_1', 'PrefabTip_Item'],
  [103005, 'itemIcon_103005', 'PrefabTip_HeroDetail'],
  [104003, 'itemIcon_104003', 'PrefabTip_BeastDetail'],
  [500001, 'itemIcon_500000', 'PrefabTip_Title'],
  [300001, /^(weapon|cloth|gloves|shoes|helmet|troser)_\d$/, /^PrefabUI_Equipment(Check|WhitDetail)Panel$/],
])('item %i shows as %s and a tap opens %s', async (id, icon, panel) => {
  // The spy records the call without opening a panel.
  const open = vi.spyOn(ui, 'open').mockResolvedValue();
  const cell = await put('RewardItem');
  const item = cell.find('ItemIcon') as Node;
  item.get(ItemComponent)?.show({ id, num: 12345, isShowNum: true, isFormat: false });
  await stage.run(0.1);
  // The folder that holds the frame names the icon, hence the second to last part of the path.
  // Title 500001 shares the icon of 500000.
  const sprite = item.find('icon_comItem')?.get(Sprite);
  expect([sprite?.frame?.path.split('/').at(-2), item.find('lb_comItemnum')?.get(Label)?.text]).toEqual([
    typeof icon === 'string' ? icon : expect.stringMatching(icon),
    'x12345',
  ]);
  await tap('ItemIcon');
  expect(open.mock.calls[0]?.[0]).toMatchObject({
    panel: typeof panel === 'string' ? panel : expect.stringMatching(panel),
  });
  // The sprite was looked up while the cell was active; hiding the cell must release its frame.
  cell.active = false;
  expect(sprite?.frame).toBeNull();
});

const hero = (quality: number, bullet: number, skill: number): HeroIconInfo => ({
  quality,
  config: { skillId: 4 },
  bulletConf: { id: 7, quality, name: '飞镖', awakeName: '影镖' },
  bullet: { lv: bullet },
  skill: { lv: skill, config: { name: '瞬步', awakeName: '影袭' } },
});

// An empty list of texts means that the names are hidden and the lock is shown. The same bullet
// level 3 reads "III" for quality 1 but "II" for quality 2, and level 1 of quality 2 has no
// numeral.
test.each<[string, HeroIconInfo, Partial<SkillLook>, string[]]>([
  ['a bullet of a plain hero', hero(1, 3, 0), { type: 'bullet' }, ['飞镖', 'III']],
  ['a bullet of a better one', hero(2, 3, 0), { type: 'bullet' }, ['飞镖', 'II']],
  ['a first bullet', hero(2, 1, 0), { type: 'bullet' }, ['飞镖', '']],
  ['a full skill', hero(2, 0, 5), { type: 'skill' }, ['瞬步', 'III']],
  ['a full awakened skill', hero(2, 0, 5), { type: 'skill', isAwake: true }, ['影袭', 'II']],
  ['a locked awakened skill', hero(2, 0, 2), { type: 'skill', isAwake: true }, []],
])('%s', async (_name, heroInfo, look, texts) => {
  const tip = await put('PrefabTip_HeroDetail');
  const icon = tip.find('HeroSkillIcon0') as Node;
  icon.get(HeroSkillIcon)?.refreshView({ type: 'skill', ...look, heroInfo });
  const names = icon.child('nd_skillNames');
  const shown = names?.active ? ['lb_bulletName', 'lb_bulletLv'].map((name) => names.find(name)?.get(Label)?.text) : [];
  expect(shown).toEqual(texts);
  if (texts.length === 0) expect(icon.find('lb_lockLv')?.get(Label)?.text).toMatch(/^\d+级解锁$/);
});

test('a number animates to its new value and keeps its prefix', async () => {
  const node = await put('Number');
  let done = 0;
  node.get(NumberChangeComp)?.setNumber(0, 0.5, true, () => done++, 'x');
  await stage.run(0.25);
  // Halfway from 12 to 0 the value is about 6; the range from 5 to 7 leaves room for frame timing.
  expect(node.get(Label)?.text).toMatch(/^x[5-7]$/);
  expect(node.scale).toBeGreaterThan(1.1);
  await stage.run(0.5);
  // After the end the scale is back at 1 and the callback has run exactly once.
  expect([node.get(Label)?.text, node.scale, done]).toEqual(['x0', 1, 1]);
});
