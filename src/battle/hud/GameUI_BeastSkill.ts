/*
 * Lets the player aim a beast skill by touch on the battlefield. A start event opens the overlay
 * through showSkill, which looks up the skill's target kind and stores the resulting touch areas
 * in `spots`. While the finger is down, the area under it shows its preview; when it is lifted,
 * the area's target goes to BeastSkillManager. The overlay doesn't close itself after a use: it
 * emits a close event, the icon bar answers with the end event, and that runs hideLayer. Enemies
 * and the main hero are moved into the overlay while it is open, so hideLayer must run to give
 * them back.
 */
import { bindView, instantiate, type Node, type Point, Sprite, type Touch } from '#engine';
import { GameConsts } from '#shell/data/GameConsts';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import type { MythicalBeastSkillRow } from '#shell/tables/MythicalBeastSkillJson';
import { toast } from '#shell/toast';
import { UINodeComponent } from '#ui/panels/UINodeComponent';
import type { auto_GameUI_BeastSkill } from '#views';
import { CellManager } from '../core/CellManager.ts';
import { ExcessiveComponent } from '../core/ExcessiveComponent.ts';
import type { GameCell } from '../core/GameCell.ts';
import { GameScene } from '../core/GameScene.ts';
import type { Enemy_Base } from '../enemies/Enemy_Base.ts';
import { EnemyManager } from '../enemies/EnemyManager.ts';
import { BeastSkillManager } from '../heroes/BeastSkillManager.ts';
import type { BeastTarget } from '../heroes/beasts/BeastSkill.ts';
import { EBeastSkillControlType as Pick } from '../heroes/beasts/BeastSkillConst.ts';
import type { Hero } from '../heroes/Hero.ts';
import { HeroManager } from '../heroes/HeroManager.ts';

const { CELL_WIDTH: CELL, CELL_NUM_X: COLUMNS, CELL_NUM_Y: ROWS } = GameConsts;
/**
 * Side of the preview frame that showCellMask draws around the centre cell of a block.
 */
const BLOCK = 300;
/** The first row in which something can be placed. */
const FREE_ROW = 3;
/** Highlight colour by scene, 1 to 8. */
const COLOURS = [0x1cb982, 0xa8d06c, 0x38c8d5, 0xb6e3f9, 0xffd369, 0xe4b064, 0x745848, 0x9a689f];

/** A rectangle in battlefield coordinates, positioned by its centre. */
interface Box extends Point {
  width: number;
  height: number;
}

const square = (x: number, y: number, side: number = CELL): Box => ({ x, y, width: side, height: side });
const squareOf = ({ pos_X, pos_Y }: GameCell, side: number = CELL): Box => square(pos_X, pos_Y, side);
/**
 * Edges count as inside, so a point on the border of two neighbouring boxes matches both. A box at
 * x 100 with width 100 covers 50 to 150.
 */
const contains = (box: Box, { x, y }: Point): boolean =>
  Math.abs(x - box.x) <= box.width / 2 && Math.abs(y - box.y) <= box.height / 2;
/**
 * Copies the node's position and size once; a node that has to be moved must be moved before this
 * call.
 */
const boxOf = ({ x, y, width, height }: Node): Box => ({ x, y, width, height });

/** A touch area, the target that it selects, and its preview. */
interface Spot {
  /**
   * Where a touch selects this spot; the preview may cover a different, larger area.
   */
  box: Box;
  /** Absent if a release here is invalid. */
  target?: BeastTarget;
  show(): void;
}

/** The overlay on which the player picks the target of a beast skill. */
export class GameUI_BeastSkill extends UINodeComponent {
  private view!: auto_GameUI_BeastSkill;
  /**
   * Null while the overlay is closed, which makes new touches have no effect.
   */
  private skill: MythicalBeastSkillRow | null = null;
  /**
   * Searched in order, so the first spot that contains the point wins.
   */
  private spots: Spot[] = [];
  private isDown = false;
  /**
   * Enemies that now sit inside highlights and must be handed back before those are destroyed.
   */
  private enemies: Enemy_Base[] = [];
  private hero: Hero | null = null;

  /** For each target kind, a function that shows its mask and returns the touch areas. */
  private readonly picks: Record<Pick, () => Spot[]> = {
    // The entries are functions because `view` is not bound until onLoad, after this table has
    // been built.
    [Pick.OneEnemy]: () => this.showEnemyMask(),
    [Pick.AllEnemy]: () => this.showWhole(this.view.nd_mask_all, this.view.img_allTouch),
    [Pick.Player]: () => this.showMainHero(),
    [Pick.Friend]: () => this.showWhole(this.view.nd_mask_allFriend, this.view.img_allFriends),
    [Pick.OneCell]: () => this.showCellMask(),
    [Pick.BottomWall]: () => this.showBottomWallMask(),
    [Pick.OneEmptyCell]: () => this.showEmptyCellMask(),
  };

  override onLoad(): void {
    this.view = bindView(this.node);
    const { nd_touch } = this.view;
    nd_touch.on('touchstart', (touch: Touch) => this.onTouchStart(touch), this);
    nd_touch.on('touchmove', (touch: Touch) => this.onTouchMove(touch), this);
    nd_touch.on('touchend', (touch: Touch) => this.onTouchEnd(touch), this);
    // A cancelled touch only clears the preview; it neither uses the skill nor closes the overlay.
    nd_touch.on('touchcancel', () => this.release(), this);
    this.init();
  }

  override onDestroy(): void {
    eventer.offTarget(this);
  }

  init(): void {
    eventer.on(GameEvent.EVENT_BEASTSKILL_START, this.showSkill, this);
    eventer.on(GameEvent.EVENT_BEASTSKILL_END, this.hideLayer, this);
  }

  /** Opens the overlay for this skill. */
  showSkill(skill: MythicalBeastSkillRow): void {
    // Returns whatever a previous opening has borrowed before new highlights are made.
    this.hideLayer();
    const { view } = this;
    // Must come after hideLayer, which clears the field, and before the pick function, since
    // showBottomWallMask reads the skill's id.
    this.skill = skill;
    view.nd_aim.active = true;
    // An unknown target kind gives no spots, so no touch can select anything.
    this.spots = this.picks[skill.target as Pick]?.() ?? [];
  }

  /** Closes the overlay and returns the highlighted nodes to their layers. */
  hideLayer(): void {
    const { view } = this;
    // The enemies are children of the highlights, so they have to leave before destroyChildren
    // below. The splice empties the list at the same time, so a second call moves nobody.
    for (const enemy of this.enemies.splice(0)) enemy.resetParent();
    // The hero's node may have been destroyed while the overlay was open; only a valid one goes
    // back to the scene.
    if (this.hero?.isValid) GameScene.getInstance()?.addHero(this.hero);
    this.hero = null;
    this.skill = null;
    this.spots = [];
    this.release();
    view.nd_cell.destroyChildren();
    for (const mask of this.masks) mask.active = false;
    view.nd_aim.active = false;
  }

  private get masks(): Node[] {
    const { nd_mask_all, nd_mask_allFriend, nd_mask_cell, nd_mask_mainHero, nd_mask_wall } = this.view;
    return [nd_mask_all, nd_mask_allFriend, nd_mask_cell, nd_mask_mainHero, nd_mask_wall];
  }

  // ---- targets ------------------------------------------------------------------------------------------------------

  private showEnemyMask(): Spot[] {
    this.view.nd_mask_cell.active = true;
    return EnemyManager.getInstance()
      .getAllEnemys(1, true)
      .map((enemy) => {
        const { x, y } = enemy.node;
        // The cell count is an area, so its root is the side in cells: 4 cells give a side of 2
        // cells, 1 cell a side of 1.
        const side = CELL * Math.sqrt(enemy.data.cellCount);
        // A 2 × 2 monster's node is on its bottom left cell.
        const shift = enemy.data.cellCount === 4 ? CELL / 2 : 0;
        const box = square(x + shift, y + shift, side);
        // The light's origin is the enemy's own position, not the centre of the box. For a 2 × 2
        // monster only the ground inside the light is shifted by half a cell.
        enemy.changeParent(this.highlight(box, { x, y }));
        this.enemies.push(enemy);
        return this.framed(box, box, { enemy });
      });
  }

  /** Each cell selects the 3 × 3 block around it, shifted inwards at the edges of the field. */
  private showCellMask(): Spot[] {
    this.view.nd_mask_all.active = true;
    const grid = CellManager.getInstance();
    const valid = grid.getRandoAllCell_ForBeastSkillOneCell();
    return grid.field.map((cell) => {
      // With 7 columns, column 0 becomes 1 and column 6 becomes 5, so the block around the centre
      // stays within the field.
      const column = Math.min(Math.max(cell.index_X, 1), COLUMNS - 2);
      const centre = grid.getCellByIndex(column, Math.min(Math.max(cell.index_Y, 1), ROWS - 2)) as GameCell;
      // The touch area is the single cell while the frame shows the whole block. A centre that is
      // not in `valid` still gets its frame, but no target, and a release there shows a toast.
      return this.framed(
        squareOf(cell),
        squareOf(centre, BLOCK),
        valid.includes(centre) ? { cell: centre } : undefined,
      );
    });
  }

  private showEmptyCellMask(): Spot[] {
    this.view.nd_mask_cell.active = true;
    const cells = CellManager.getInstance()
      .getAllEmptyCell()
      .filter(({ index_Y }) => index_Y >= FREE_ROW);
    // The overlay stays open without spots in this case; the toast tells the player why nothing is
    // highlighted.
    if (cells.length === 0) toast('没有安放的格子');
    return cells.map((cell) => {
      const box = squareOf(cell);
      this.highlight(box, box);
      return this.framed(box, box, { cell });
    });
  }

  private showBottomWallMask(): Spot[] {
    const { nd_mask_wall, nd_walls, img_wall_allTouch } = this.view;
    // The number of neighbouring columns that the wall covers, taken from the skill's first effect
    // value, or 1 if there is none.
    const width =
      BeastSkillManager.getInstance()
        .getSkill(this.skill?.id ?? 0)
        ?.getEffectValue(0) ?? 1;
    nd_mask_wall.active = true;
    return Array.from({ length: COLUMNS }, (_, column) => {
      // Keeps the wall inside the field at the right edge: with 7 columns and a width of 3, a
      // touch on column 5 starts at 4 and covers 4, 5 and 6.
      const first = Math.min(column, COLUMNS - width);
      const cell = CellManager.getInstance().getCellByIndex(first, ROWS - 1) as GameCell;
      const x = GameConsts.SCENE_LEFT + CELL * (column + 0.5);
      const show = (): void => {
        img_wall_allTouch.active = true;
        nd_walls.active = true;
        // The index of a child is taken as its column, so the children of nd_walls must be in
        // column order.
        nd_walls.children.forEach((wall, i) => {
          wall.active = i >= first && i < first + width;
        });
      };
      // Height and vertical position come from the touch image, while each spot is only one column
      // wide.
      return { box: { ...boxOf(img_wall_allTouch), x, width: CELL }, target: { cell }, show };
    });
  }

  private showMainHero(): Spot[] {
    const { nd_mask_mainHero, img_heroTouch } = this.view;
    const hero = HeroManager.getInstance().mainHero;
    if (!hero) return [];
    // Remembered so that hideLayer can put the hero back into the scene.
    this.hero = hero;
    // The touch image has to be in place before showWhole copies its box.
    img_heroTouch.setPosition(hero.node.x, hero.node.y + img_heroTouch.height / 4);
    nd_mask_mainHero.add(hero.node);
    return this.showWhole(nd_mask_mainHero, img_heroTouch);
  }

  private showWhole(mask: Node, touched: Node): Spot[] {
    mask.active = true;
    const show = (): void => {
      touched.active = true;
    };
    // The empty target is deliberate: it marks the release as valid, whereas a missing target
    // would reject it.
    return [{ box: boxOf(touched), target: {}, show }];
  }

  /** A touch area whose preview is a frame around its target. */
  private framed(box: Box, frame: Box, target?: BeastTarget): Spot {
    // One frame node serves all these spots, so showing another spot simply moves it.
    const show = (): void => {
      const { img_line } = this.view;
      img_line.active = true;
      img_line.setPosition(frame.x, frame.y).setSize(frame.width, frame.height);
    };
    return { box, target, show };
  }

  /** Creates a highlight for a candidate, with its origin at `at`. */
  private highlight(box: Box, at: Point): Node {
    const light = this.view.nd_cell.add(instantiate(this.view.hightLineCell));
    const ground = light.child('cell') as Node;
    light.active = true;
    light.setPosition(at.x, at.y);
    // The ground is positioned relative to the light: with the origin at 100 and the box centred
    // on 150, it goes to 50.
    ground.setPosition(box.x - at.x, box.y - at.y).setSize(box.width, box.height);
    const sprite = ground.get(Sprite);
    // Scene 1 takes the first colour. Without a scene the first colour is used too, and a number
    // beyond the table gives white.
    if (sprite) ground.color = COLOURS[(GameScene.getInstance()?.sceneId ?? 1) - 1] ?? 0xffffff;
    return light;
  }

  // ---- touch handling -----------------------------------------------------------------------------------------------

  onTouchStart(touch: Touch): void {
    // A second finger is ignored until the first one is lifted.
    if (!this.skill || this.isDown) return;
    this.isDown = true;
    this.checkTouchPos(touch);
  }

  onTouchMove(touch: Touch): void {
    if (this.isDown) this.checkTouchPos(touch);
  }

  onTouchEnd(touch: Touch): void {
    // hideLayer clears isDown, so a finger lifted after the overlay has closed uses no skill.
    if (!this.isDown) return;
    this.release();
    this.checkEndPos(touch);
  }

  /**
   * Hides every kind of preview and ends the current touch.
   */
  private release(): void {
    const { img_line, img_allTouch, img_allFriends, img_heroTouch, nd_walls, img_wall_allTouch } = this.view;
    this.isDown = false;
    for (const shown of [img_line, img_allTouch, img_allFriends, img_heroTouch, nd_walls, img_wall_allTouch]) {
      shown.active = false;
    }
  }

  private spotAt(touch: Touch): Spot | undefined {
    // The touch goes from the screen through the battle camera into this node's space, which is
    // the space the boxes are compared in.
    const world = ExcessiveComponent.getInstance().camera.toWorld(touch.x, touch.y);
    const point = this.node.toLocal(world.x, world.y);
    return this.spots.find(({ box }) => contains(box, point));
  }

  private checkTouchPos(touch: Touch): void {
    this.release();
    // Has to be set again because release has just cleared it; otherwise the next move would be
    // ignored.
    this.isDown = true;
    this.spotAt(touch)?.show();
  }

  private checkEndPos(touch: Touch): void {
    const { skill } = this;
    const target = this.spotAt(touch)?.target;
    if (!skill) return;
    // A release outside the spots or on an invalid one leaves the overlay open for another try.
    if (!target) {
      if (skill.target === Pick.OneCell) toast('范围内没有可攻击的目标');
      return;
    }
    // With no enemy on the field the skill is not spent, but the targeting still ends below.
    if (skill.target === Pick.AllEnemy && EnemyManager.getInstance().getAllEnemys(1, true).length === 0) {
      toast('没有可攻击的目标');
    } else BeastSkillManager.getInstance().useSkill(skill.id, target);
    eventer.emit(GameEvent.EVENT_BEASTSKILL_ICONCLOSE);
  }
}
