/*
 * Connects a palette, a grid and a set of edit boxes to a FormationPlan, which holds the formation
 * itself. A tap on the grid applies the chosen tool to the plan, and `draw` then repaints the
 * whole grid from it, so nodes never hold state of their own. Boss id, factors and rounds live
 * only in the edit boxes and are read when needed. Import replays a table row into a fresh plan,
 * while print and test combine the plan with the boxes.
 */
import { LevelManager } from '#battle/levels/LevelManager';
import { bindView, instantiate, type Node, type Touch, Widget } from '#engine';
import { EndlessTowerFormationJson, type EndlessTowerFormationRow } from '#shell/tables/EndlessTowerFormationJson';
import { EnemyJson } from '#shell/tables/EnemyJson';
import { toast } from '#shell/toast';
import { UIBase } from '#ui/panels/UIBase';
import type { auto_PrefabUI_TowerEditor } from '#views';
import { type BoxName, boxRules, digitsOf, ruleOf } from './boxRules.ts';
import { FormationPlan, Tool } from './FormationPlan.ts';
import { type Spot, spotOn } from './spotOn.ts';

/** Monsters that come only from splitting and cannot be placed. */
const SPLIT = [22, 55, 56];
const CELL = 98;
const COLUMNS = 7;
const CHOSEN = 100;

/** Colours of the teleporting stones, by their number. */
const FLASH_COLOURS: readonly number[] = [0x40b4e0, 0x40b4e0, 0xc7d617, 0xa817d6, 0xd6a817];
const PLAIN = 0xffffff;

/** The picture and the text shown on a cell. */
interface Mark {
  icon: string;
  text?: string;
  colour?: number;
}

/**
 * Whether the tool may be used there: a boss needs room, and hidden positions of a teleporting stone are in the first
 * row.
 */
function fits(tool: number, { x, y }: Spot, shows: number): boolean {
  // The grid is 7 x 98 = 686 wide and 9 x 98 = 882 high, with y running downwards as negative
  // numbers. These limits keep the middle cell out of the border rows and columns; in column 0,
  // for example, the block of cell 21 would include cell 20, the end of the row above.
  if (tool === Tool.BOSS) return x > 100 && x < 586 && y > -782 && y < -100;
  return tool !== Tool.FLASH || shows === 1 || y >= -CELL;
}

/** For designers: edits a tower formation, tests it, and prints it in the format of its table. */
export class PrefabUI_TowerEditor extends UIBase {
  private view!: auto_PrefabUI_TowerEditor;
  /**
   * Replaced as a whole on reset, so handlers must reach it through `this` and not keep a
   * reference.
   */
  private plan = new FormationPlan();
  private tool = 1;
  /** The buttons that choose a tool. */
  private readonly tools = new Map<number, Node>();

  protected override onUILoad(): void {
    const view = bindView<auto_PrefabUI_TowerEditor>(this.node);
    this.view = view;
    // Enters the monsters into `tools`; the fixed tools follow below. Tap handlers are attached to
    // all of them in `onUIOpen`.
    this.layPalette();
    const tools: [number, Node][] = [
      [Tool.STONE, view.btn_stone],
      [Tool.WALL, view.btn_stone2],
      [Tool.FLASH, view.btn_stone3],
      [Tool.FOG, view.btn_yun],
      [Tool.BOSS, view.btn_boss],
      [Tool.MAIN, view.btn_main],
      [Tool.AUTO, view.btn_auto],
    ];
    for (const [tool, button] of tools) this.tools.set(tool, button);
    view.cells.on('touchstart', (touch: Touch) => this.touch(spotOn(view.cells, touch)));
    for (const name of Object.keys(boxRules) as BoxName[]) {
      this.setEditorBoxText(view[name], ruleOf(name).start);
      view[name].on('edit-done', () => this.checkBox(name), this);
    }
  }

  /** Scales the editor to fit the screen. */
  private fit(): void {
    const { panel } = this.view;
    // The scale depends on the node's size, so the widget is refreshed before that is read. The
    // smaller ratio wins: with ratios of 1.25 for height and 0.8 for width, the panel gets 0.8 and
    // fits both ways.
    this.node.get(Widget)?.refresh();
    panel.setScale(Math.min(this.node.height / panel.height, this.node.width / panel.width));
  }

  private layPalette(): void {
    const { nd_enemys, nd_enemy } = this.view;
    const monsters = EnemyJson.jsonData.filter(({ id, isBoss }) => id < 100 && !isBoss && !SPLIT.includes(id));
    monsters.forEach(({ id }, i) => {
      // The first monster uses the template node itself, and the others get copies, so no unused
      // template stays in the palette.
      const entry = i === 0 ? nd_enemy : nd_enemys.add(instantiate(nd_enemy));
      this.tools.set(id, entry);
    });
  }

  override onUIOpen(): void {
    const { btn_showHide, btn_trans, btn_clear, btn_import, btn_test } = this.view;
    this.fit();
    for (const [tool, button] of this.tools) {
      // Codes below BOSS are monsters, whose icon and label follow from the id.
      if (tool < Tool.BOSS) {
        this.setSpriteFrame(button.child('icon'), `enemyIcon_${tool}_1`);
        this.setText(button.child('label'), tool);
      }
      this.onTapEvent(button, () => {
        // Each click on this button begins another stone, while further taps on the grid add
        // positions to the current one.
        if (tool === Tool.FLASH) this.plan.startFlash();
        this.choose(tool);
      });
    }
    this.onTapEvent(btn_showHide, () => {
      this.plan.shows = this.plan.shows === 1 ? 0 : 1;
      this.draw();
    });
    this.onTapEvent(btn_trans, this.print);
    this.onTapEvent(btn_clear, this.reset);
    this.onTapEvent(btn_import, this.import);
    this.onTapEvent(btn_test, this.test);
    this.choose(this.tool);
    this.draw();
  }

  // ---- placing ------------------------------------------------------------------------------------------------------

  private choose(tool: number): void {
    this.tool = tool;
    for (const [one, button] of this.tools) button.opacity = one === tool ? CHOSEN : 255;
  }

  private touch(spot: Spot | null): void {
    if (!spot || !fits(this.tool, spot, this.plan.shows)) return;
    // Must come before `use`, because the plan copies its `hits` into a wall at the moment the
    // wall is laid. Walls already placed keep their own number.
    this.plan.hits = this.number('ed_hit');
    this.plan.use(this.tool, spot.cell);
    this.draw();
  }

  private reset(): void {
    // A new plan also makes the next stone position visible again. The chosen tool and the edit
    // boxes stay as they are.
    this.plan = new FormationPlan();
    this.draw();
  }

  // ---- the grid ----------------------------------------------------------------------------------------------------

  private draw(): void {
    const { plan } = this;
    const { cells, img_boss, img_c, img_p, lb_showHide } = this.view;
    for (let cell = 0; cell < 9 * COLUMNS; cell++) this.drawCell(cells.child(`cell${cell}`) as Node, cell);
    this.place(img_boss, plan.bossCell);
    this.setSpriteFrame(img_boss.child('img'), `enemyIcon_${this.number('ed_boss')}_1`);
    this.place(img_c, plan.main.cell);
    // The plan uses 0 for no target, whereas `place` hides a marker only for a negative cell.
    this.place(img_p, plan.autoPos || -1);
    this.setText(lb_showHide, shownText(plan.shows));
  }

  /** Moves a marker over a cell, or hides it when there is none. */
  private place(mark: Node, cell: number): void {
    mark.active = cell >= 0;
    // The marker goes to the middle of the cell: cell 10 is column 3 of row 1, which gives x = 98
    // x 3.5 = 343 and y = -98 x 1.5 = -147.
    mark.setPosition(CELL * ((cell % COLUMNS) + 0.5), -CELL * (Math.floor(cell / COLUMNS) + 0.5));
  }

  private drawCell(node: Node, cell: number): void {
    const mark = this.markOf(cell);
    // Inside this method `picture` is the cell's node and hides the module's function of the same
    // name.
    const [picture, label, fog] = ['mark', 'lb_mark', 'yun'].map((name) => node.child(name) as Node) as [
      Node,
      Node,
      Node,
    ];
    picture.active = mark !== null;
    fog.active = this.plan.cloud.includes(cell);
    // Fog and label are set even for an empty cell, since the node may still show an earlier
    // state. The icon can stay, as its node is inactive.
    this.setText(label, mark?.text ?? '');
    if (!mark) return;
    this.setSpriteFrame(picture, mark.icon);
    this.setColor(picture, mark.colour ?? PLAIN);
  }

  private markOf(cell: number): Mark | null {
    // Teleporting stones are stored apart from the other occupants, so `at` would not find them.
    // The text names stone, position and visibility: the third position of stone 2 reads 2_3_显
    // when visible. Stones from number 5 on have no colour of their own and take that of stone 1.
    const flash = this.plan.flashAt(cell);
    if (flash) {
      const { group, place, shows } = flash;
      const text = `传送\n${group}_${place}_${shownText(shows)}`;
      return { icon: picture('flashStone'), text, colour: FLASH_COLOURS[group] ?? FLASH_COLOURS[1] };
    }
    // A cell without an occupant yields code 0. The boss is no occupant either; its own marker
    // shows it.
    const { code = 0, hits } = this.plan.at(cell) ?? {};
    if (code === 0) return null;
    if (code === Tool.STONE) return { icon: 'staticStoneIcon_1', text: '静止' };
    if (code === Tool.WALL) return { icon: picture('stoneWall'), text: `受击\n${hits}` };
    return { icon: `enemyIcon_${code}_1` };
  }

  // ---- numbers -----------------------------------------------------------------------------------------------------

  private text(name: BoxName): string {
    return this.getEditorBoxStr(this.view[name]);
  }

  private number(name: BoxName): number {
    return Number(this.text(name)) || 0;
  }

  private checkBox(name: BoxName): void {
    const { read, spare = '', toast: complaint } = ruleOf(name);
    const fine = read(this.text(name));
    // Only null counts as invalid. The hits box may therefore end up empty, which `number` reads
    // as 0.
    this.setEditorBoxText(this.view[name], fine ?? spare);
    if (fine === null && complaint) toast(complaint);
    // The boss's picture on the grid is chosen by this box.
    if (name === 'ed_boss') this.draw();
  }

  // ---- import, export and test --------------------------------------------------------------------------------------

  private import(): void {
    const row = EndlessTowerFormationJson.getData(digitsOf(this.text('ed_import')));
    // The plan must be empty before `read`, which replays the row as taps: a monster tapped onto a
    // cell that already holds the same one would remove it. An id without a row therefore leaves
    // an empty grid.
    this.reset();
    if (!row) return;
    // Without a boss in the formation the box keeps its text; with one, a missing or zero id
    // becomes 2.
    if (row.posArr.some(([code]) => code === Tool.BOSS))
      this.setEditorBoxText(this.view.ed_boss, String(row.bossId || 2));
    const numbers: Partial<Record<BoxName, number>> = {
      ed_kuangbao: row.kbRound,
      ed_atk: row.mul_atk,
      ed_hp: row.mul_hp,
      ed_bossAtk: row.mul_bossAtk,
      ed_bossHp: row.mul_bossHp,
      ed_auto: row.autoRound,
    };
    for (const [name, value] of Object.entries(numbers) as [BoxName, number][]) {
      // A factor or round that is 0 or absent leaves the box unchanged.
      if (value) this.setEditorBoxText(this.view[name], String(value));
    }
    this.setEditorBoxText(this.view.ed_enemyBo, JSON.stringify(row.enemyBorn));
    // `read` returns the last tool it applied, so the highlighted button matches the state in
    // which the plan was left.
    this.choose(this.plan.read(row, this.tool));
    // The next tap copies this box back into the plan, so it has to show the hits of the last wall
    // that was read.
    this.setEditorBoxText(this.view.ed_hit, String(this.plan.hits));
    this.draw();
  }

  private print(): void {
    const { plan } = this;
    const boss: [string, unknown][] =
      plan.bossCell < 0
        ? [['bossId：0', '']]
        : [
            ['bossId：', digitsOf(this.text('ed_boss'))],
            ['boss层小怪刷出配置：', this.text('ed_enemyBo')],
          ];
    const lines: [string, unknown][] = [
      ['生命系数', this.text('ed_hp')],
      ['攻击系数', this.text('ed_atk')],
      ['boss生命系数', this.text('ed_bossHp')],
      ['boss攻击系数', this.text('ed_bossAtk')],
      ['进入狂暴回合', this.text('ed_kuangbao')],
      ['怪物位置：', JSON.stringify(plan.posArr)],
      ['迷雾数据：', JSON.stringify(plan.cloud)],
      ['c位id：', plan.main.id],
      ...boss,
      ['自动攻击点', plan.autoPos],
      ['自动点回合数', this.text('ed_auto')],
    ];
    // Trimming removes the space that would follow a label with an empty value, as in the line for
    // no boss.
    for (const [label, value] of lines) console.log(`${label} ${value}`.trim());
  }

  /** Plays the formation on a floor without the server and without changing the table. */
  private test(): void {
    const { plan } = this;
    if (plan.posArr.length === 0) {
      toast('没有数据');
      return;
    }
    // Built from the current boxes, with boss id 0 when no boss is placed. An empty spawn box is
    // replaced before parsing, because JSON.parse throws on empty text, and a falsy result becomes
    // an empty list.
    const formation: EndlessTowerFormationRow = {
      id: 0,
      mul_hp: this.number('ed_hp'),
      mul_atk: this.number('ed_atk'),
      mul_bossHp: this.number('ed_bossHp'),
      mul_bossAtk: this.number('ed_bossAtk'),
      kbRound: this.number('ed_kuangbao'),
      mainId: plan.main.id,
      bossId: plan.bossCell < 0 ? 0 : this.number('ed_boss'),
      autoPos: plan.autoPos,
      autoRound: this.number('ed_auto'),
      posArr: plan.posArr,
      cloud: [...plan.cloud],
      enemyBorn: JSON.parse(this.text('ed_enemyBo') || '""') || [],
    };
    LevelManager.getInstance().gotoTestTower(this.number('ed_stage'), formation);
    this.closeSelf();
  }
}

/**
 * Returns 显 for a visible position and 隐 for a hidden one.
 */
const shownText = (shows: number): string => (shows === 1 ? '显' : '隐');
const picture = (name: string): string => `gameResource$textures/game/item/${name}/spriteFrame`;
