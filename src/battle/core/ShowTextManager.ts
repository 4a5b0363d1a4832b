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

/** Over one cell stand at most so many numbers of one colour at once, and each word once. */
const MOST_NUMBERS = 4;
/** Texts begin up to so far from the middle of what they tell of, in units. */
const SPREAD = { side: 15, top: 10, height: 40 };
const READY = 50;
const READY_TYPES = [ShowTextType.magic, ShowTextType.normal];

const WHITE = 0xffffff;
const HEAL = 0x1fff00;
const MAGIC = { ice: 0x00ffff, lightning: 0xcc00ff, fire: 0xff7e4d, wind: 0x91ff47 };

/** Letters are drawn so much larger than the sizes that callers know. */
const ZOOM = 1.9;

/** Font sizes: a plain hit, an element, the same over a boss, and words. */
const SIZE = { normal: 14, magic: 18, bossNormal: 18, bossMagic: 30, word: 20, label: 22 };

type Target = GameCell | Point;

interface Look {
  color: number;
  size: number;
  /** Width in which the text drifts sideways, in units a frame. */
  drift?: number;
  isCrit?: boolean;
}

/** A number or a word that rises and goes. */
export class ShowText extends Component {
  txt!: Node;
  img_crit: Node | null = null;
  type = ShowTextType.normal;
  /** Live texts of its kind by cell, itself among them, and its cell. */
  crowd: number[] | null = null;
  cellId = 0;

  private speedX = 0;

  show(text: string, { color, size, drift = 16, isCrit = false }: Look): void {
    const label = this.txt.get(Label);
    if (label) {
      label.text = text;
      label.size = Math.round(size * ZOOM);
    }
    this.txt.color = color;
    this.txt.setPosition(0, 0);
    if (this.img_crit) this.img_crit.active = isCrit;
    this.speedX = (Math.random() - 0.5) * drift;
    const animation = this.node.get(ClipAnimation);
    if (!animation) return;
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
  /** Live texts by cell: numbers for each colour, and each word. */
  private readonly crowds = new Map<number, number[]>();
  private delays: Disposable[] = [];

  /** Makes the frequent ones in advance, a little at a time. */
  readyPool(): void {
    READY_TYPES.forEach((type, i) => {
      time.setTimeout(
        () => {
          const pool = this.pool(type);
          while (pool.length < READY) pool.push(this.make(type));
        },
        this,
        1 + 0.9 * i,
        this.delays,
      );
    });
  }

  /** The number of a hit, unless the player has switched them off. */
  showDamageByType(type: EAttackType, target: Target, value: number, size?: number, isCrit = false): void {
    if (SettingManager.getInstance().setting_textShow === ESetting_Optimize.CLOSE) return;
    if (type === EAttackType.ICE) this.showDamage_MagicIce(target, value, size, isCrit);
    else if (type === EAttackType.LIGHTNING) this.showDamage_MagicLightning(target, value, size, isCrit);
    else if (type === EAttackType.FIRE) this.showDamage_MagicFire(target, value, size, isCrit);
    else if (type === EAttackType.WIND) this.showDamage_MagicWind(target, value, size, isCrit);
    else this.showDamage_Normal(target, value, size, isCrit);
  }

  showDamage_Normal(target: Target, value: number, size = SIZE.normal, isCrit = false): void {
    if (this.isCrowded(target, WHITE)) return;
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
    if (this.isCrowded(target, color)) return;
    const fit = isBossCell(target) ? SIZE.bossMagic : size;
    this.put(ShowTextType.magic, target, `-${getNumStr(value)}`, { color, size: fit, drift: 8, isCrit });
  }

  /** A hit that did nothing. */
  showDamage_Miss(target: Target): void {
    this.put(ShowTextType.miss, target, Language.getStrByStr('格挡'), { color: WHITE, size: SIZE.word });
  }

  showAddHp(point: Point, value: number): void {
    this.put(ShowTextType.addHp, point, `+${getNumStr(value)}`, { color: HEAL, size: SIZE.word });
  }

  showLabelText(target: Target, text: string, size = SIZE.label, color = '#ff0000'): void {
    this.put(ShowTextType.label, target, text, { color: Number.parseInt(color.slice(1), 16), size });
  }

  removeTxt(text: ShowText): void {
    if (text.crowd) text.crowd[text.cellId] = (text.crowd[text.cellId] ?? 1) - 1;
    text.crowd = null;
    text.node.active = false;
    this.pool(text.type).push(text);
  }

  private crowdOf(color: number): number[] {
    const crowd = this.crowds.get(color) ?? [];
    this.crowds.set(color, crowd);
    return crowd;
  }

  /** One more would not be read. */
  private isCrowded(target: Target, color: number): boolean {
    return target instanceof GameCell && (this.crowdOf(color)[target.getId()] ?? 0) >= MOST_NUMBERS;
  }

  private put(type: ShowTextType, target: Target, content: string, look: Look): void {
    const isNumber = type === ShowTextType.normal || type === ShowTextType.magic;
    const text = this.pool(type).pop() ?? this.make(type);
    // those that come at once stand below each other
    let place = Math.random();
    if (isNumber && target instanceof GameCell) {
      text.crowd = this.crowdOf(look.color);
      text.cellId = target.getId();
      const before = text.crowd[text.cellId] ?? 0;
      text.crowd[text.cellId] = before + 1;
      place = (before + place / 4) / MOST_NUMBERS;
    }
    const at = placeOf(target);
    const { side, top, height } = SPREAD;
    text.node.setPosition(at.x + side * (2 * Math.random() - 1), at.y + top - height * place);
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

function placeOf(target: Target): Point {
  if (!(target instanceof GameCell)) return target;
  const { node } = target.enemy ?? {};
  return node ? { x: node.x, y: node.y } : { x: target.pos_X, y: target.pos_Y };
}
