/*
 * Shows damage, heals and words as short animated texts that are reused through one pool per kind.
 * The public methods choose colour, size and kind, and `put` takes a text from the pool, places it
 * and starts it. When its clip ends, the text calls `removeTxt`, which lowers its counter and puts
 * it back. Damage numbers on a cell are counted by colour and cell id, and `isCapped` drops
 * further ones at the limit.
 */
import { ClipAnimation, Component, instantiate, Label, type Node, type Point } from '#engine';
import type { Disposable } from '#shell/events/Disposable';
import { singleton } from '#shell/events/singleton';
import { time } from '#shell/net/time';
import { Language } from '#shell/text/Language';
import { getNumStr } from '#shell/text/numbers';
import { LoaderManager } from '#ui/assets/LoaderManager';
import { EAttackType } from './EAttackType.ts';
import { GameCell } from './GameCell.ts';
import { GameScene } from './GameScene.ts';
import { ESetting_Optimize, SettingManager } from './SettingManager.ts';
import { SpeedManager } from './SpeedManager.ts';

/** Kinds of floating texts; each has its own pool. */
export enum ShowTextType {
  normal = 1,
  miss = 2,
  addHp = 3,
  magic = 4,
  label = 5,
}

/** Maximum number of damage numbers of one colour on a cell at a time. */
const MAX_NUMBERS = 4;
/** Range of a text's random start offset from its target, in units. */
const SPREAD = { side: 15, top: 10, height: 40 };
const POOL_SIZE = 50;
const POOLED_TYPES = [ShowTextType.magic, ShowTextType.normal];

/**
 * The colours also serve as keys of the counters, so two kinds of damage with the same colour
 * would share one limit.
 */
const WHITE = 0xffffff;
const HEAL = 0x1fff00;
const MAGIC = { ice: 0x00ffff, lightning: 0xcc00ff, fire: 0xff7e4d, wind: 0x91ff47 };

/** Factor from the font sizes that callers pass to the sizes drawn. */
const ZOOM = 1.9;

/** Default font sizes: plain and element damage, the same on a boss, and words. */
const SIZE = { normal: 14, magic: 18, bossNormal: 18, bossMagic: 30, word: 20, label: 22 };

type Target = GameCell | Point;

interface Look {
  color: number;
  size: number;
  /** Range of the random sideways drift, in units per frame. */
  drift?: number;
  isCrit?: boolean;
}

/** A floating number or word. */
export class ShowText extends Component {
  txt!: Node;
  img_crit: Node | null = null;
  type = ShowTextType.normal;
  /** The per-cell counters in which this text is counted, under `cellId`. */
  counts: number[] | null = null;
  /**
   * Remembered from the start of the text, so that the same counter is lowered even if the
   * occupant has moved on.
   */
  cellId = 0;

  private speedX = 0;

  show(text: string, { color, size, drift = 16, isCrit = false }: Look): void {
    const label = this.txt.get(Label);
    if (label) {
      label.text = text;
      // The default size 14 is drawn at 27, rounded from 26.6.
      label.size = Math.round(size * ZOOM);
    }
    this.txt.color = color;
    this.txt.setPosition(0, 0);
    if (this.img_crit) this.img_crit.active = isCrit;
    // A drift of 16 gives a speed between -8 and 8; 0 keeps the text in its column.
    this.speedX = (Math.random() - 0.5) * drift;
    const animation = this.node.get(ClipAnimation);
    if (!animation) return;
    // Read once at the start; `update` does not adjust a running text to a later change of speed.
    animation.speed = SpeedManager.getInstance().getGameSpeed();
    animation.play(undefined, () => ShowTextManager.getInstance().removeTxt(this));
  }

  override update(): void {
    if (this.speedX !== 0) this.node.x += this.speedX;
  }
}

/** Damage, heals and short words over the battlefield. */
export class ShowTextManager {
  static getInstance(): ShowTextManager {
    return singleton(ShowTextManager);
  }

  private readonly pools = new Map<ShowTextType, ShowText[]>();
  /** Number of live damage numbers, by colour and then by cell id. */
  private readonly countsByColor = new Map<number, number[]>();
  private delays: Disposable[] = [];

  /** Fills the pools of the frequent kinds in advance, spread over two timers. */
  readyPool(): void {
    // The magic pool is filled after a delay of 1 and the normal one after 1.9, so the work does
    // not fall into one frame.
    POOLED_TYPES.forEach((type, i) => {
      time.setTimeout(
        () => {
          const pool = this.pool(type);
          // Texts already returned to the pool count towards the size, so only the shortfall is
          // made.
          while (pool.length < POOL_SIZE) pool.push(this.make(type));
        },
        this,
        1 + 0.9 * i,
        this.delays,
      );
    });
  }

  /** Shows a damage number, unless the player has switched them off. */
  showDamageByType(type: EAttackType, target: Target, value: number, size?: number, isCrit = false): void {
    // Only this entry point checks the setting. Blocked hits, heals, words and direct calls of the
    // `showDamage_` methods appear regardless.
    if (SettingManager.getInstance().setting_textShow === ESetting_Optimize.CLOSE) return;
    if (type === EAttackType.ICE) this.showDamage_MagicIce(target, value, size, isCrit);
    else if (type === EAttackType.LIGHTNING) this.showDamage_MagicLightning(target, value, size, isCrit);
    else if (type === EAttackType.FIRE) this.showDamage_MagicFire(target, value, size, isCrit);
    else if (type === EAttackType.WIND) this.showDamage_MagicWind(target, value, size, isCrit);
    else this.showDamage_Normal(target, value, size, isCrit);
  }

  showDamage_Normal(target: Target, value: number, size = SIZE.normal, isCrit = false): void {
    if (this.isCapped(target, WHITE)) return;
    // On a boss the fixed size replaces even one passed by the caller.
    const fit = isBossCell(target) ? SIZE.bossNormal : size;
    this.put(ShowTextType.normal, target, `-${getNumStr(value)}`, { color: WHITE, size: fit, drift: 0, isCrit });
  }

  showDamage_MagicIce(target: Target, value: number, size?: number, isCrit = false): void {
    this.showDamage_Magic(target, value, MAGIC.ice, size, isCrit);
  }

  showDamage_MagicLightning(target: Target, value: number, size?: number, isCrit = false): void {
    this.showDamage_Magic(target, value, MAGIC.lightning, size, isCrit);
  }

  showDamage_MagicFire(target: Target, value: number, size?: number, isCrit = false): void {
    this.showDamage_Magic(target, value, MAGIC.fire, size, isCrit);
  }

  showDamage_MagicWind(target: Target, value: number, size?: number, isCrit = false): void {
    this.showDamage_Magic(target, value, MAGIC.wind, size, isCrit);
  }

  showDamage_Magic(target: Target, value: number, color: number, size = SIZE.magic, isCrit = false): void {
    // Checked before `put`, which counts the number but does not enforce the limit itself.
    if (this.isCapped(target, color)) return;
    const fit = isBossCell(target) ? SIZE.bossMagic : size;
    this.put(ShowTextType.magic, target, `-${getNumStr(value)}`, { color, size: fit, drift: 8, isCrit });
  }

  /** Shows the word for a blocked hit. */
  showDamage_Miss(target: Target): void {
    this.put(ShowTextType.miss, target, Language.getStrByStr('格挡'), { color: WHITE, size: SIZE.word });
  }

  showAddHp(point: Point, value: number): void {
    this.put(ShowTextType.addHp, point, `+${getNumStr(value)}`, { color: HEAL, size: SIZE.word });
  }

  /**
   * `color` has to be a `#rrggbb` string: the first character is cut off and the rest is read as
   * hexadecimal, so `#ff0000` becomes 0xff0000.
   */
  showLabelText(target: Target, text: string, size = SIZE.label, color = '#ff0000'): void {
    this.put(ShowTextType.label, target, text, { color: Number.parseInt(color.slice(1), 16), size });
  }

  /**
   * To be called once per showing, since each call puts the text into the pool; twice would let
   * two showings share one node.
   */
  removeTxt(text: ShowText): void {
    if (text.counts) text.counts[text.cellId] = (text.counts[text.cellId] ?? 1) - 1;
    // Cleared because the text may next be shown at a plain point, where `put` does not set it.
    text.counts = null;
    text.node.active = false;
    this.pool(text.type).push(text);
  }

  private countsOf(color: number): number[] {
    const counts = this.countsByColor.get(color) ?? [];
    this.countsByColor.set(color, counts);
    return counts;
  }

  /** Whether the cell already shows the maximum of numbers in this colour. */
  private isCapped(target: Target, color: number): boolean {
    // Plain points have no cell id and are never capped.
    return target instanceof GameCell && (this.countsOf(color)[target.getId()] ?? 0) >= MAX_NUMBERS;
  }

  private put(type: ShowTextType, target: Target, content: string, look: Look): void {
    const isNumber = type === ShowTextType.normal || type === ShowTextType.magic;
    const text = this.pool(type).pop() ?? this.make(type);
    // simultaneous numbers are stacked vertically
    let depth = Math.random();
    if (isNumber && target instanceof GameCell) {
      text.counts = this.countsOf(look.color);
      text.cellId = target.getId();
      const before = text.counts[text.cellId] ?? 0;
      text.counts[text.cellId] = before + 1;
      // Gives each number its own band of 10 units with up to 2.5 of jitter. With two already
      // there and a random value of 0.5, depth is (2 + 0.125) / 4 = 0.53, which is 21.25 units
      // below the top. Other texts use the whole height at random.
      depth = (before + depth / 4) / MAX_NUMBERS;
    }
    const at = positionOf(target);
    const { side, top, height } = SPREAD;
    text.node.setPosition(at.x + side * (2 * Math.random() - 1), at.y + top - height * depth);
    // A reused text is still attached and only needs to be switched on; a new one has to be added
    // to the scene first.
    if (text.node.parent) text.node.active = true;
    else GameScene.getInstance()?.addTextShow(text);
    text.show(content, look);
  }

  private pool(type: ShowTextType): ShowText[] {
    const pool = this.pools.get(type) ?? [];
    this.pools.set(type, pool);
    return pool;
  }

  private make(type: ShowTextType): ShowText {
    const loader = LoaderManager.getInstance();
    const prefab = {
      [ShowTextType.normal]: loader.prefabGame_TextShow,
      [ShowTextType.addHp]: loader.prefabGame_TextShow,
      [ShowTextType.miss]: loader.PrefabsGame_TextMiss,
      [ShowTextType.magic]: loader.PrefabsGame_TextShow_Magic,
      [ShowTextType.label]: loader.prefabGame_LabelTextShow,
    }[type];
    const text = instantiate(prefab).getOrAdd(ShowText);
    text.type = type;
    return text;
  }
}

const isBossCell = (target: Target): boolean => target instanceof GameCell && (target.enemy?.data.isBoss() ?? false);

/**
 * Prefers the node of the occupant, which may be away from the cell's own position, and falls back
 * to the cell when it is empty.
 */
function positionOf(target: Target): Point {
  if (!(target instanceof GameCell)) return target;
  const { node } = target.enemy ?? {};
  return node ? { x: node.x, y: node.y } : { x: target.pos_X, y: target.pos_Y };
}
