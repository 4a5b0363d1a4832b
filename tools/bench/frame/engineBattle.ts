/*
 * Plays a simulated battle through the engine's nodes and components, one fixed step per draw.
 * startEngine fills the frames map from the atlas, then runs a scene with a Field. Field steps the
 * Battle and copies the bullets' positions to nodes, while each Monster reads the hp of its
 * occupant. The map has to be filled before the scene runs, because the components look up their
 * frames while loading.
 */
import {
  Component,
  director,
  Label,
  Node,
  pictures,
  Skeleton,
  SkeletonData,
  Sprite,
  SpriteFrame,
  Trail,
  tween,
} from '../../../engine/index.ts';
import { openScreen } from '../../../engine/render/openScreen.ts';
import { drawAtlas, PICTURES, type PictureName, SIDE } from './atlas.ts';
import { Battle, FULL, NUMBER_SECONDS, type Occupant } from './Battle.ts';
import type { Drawn } from './page.ts';

const frames = new Map<PictureName, SpriteFrame>();
const frame = (name: PictureName) => frames.get(name) as SpriteFrame;

function add(parent: Node, name: PictureName, width: number, height: number, x = 0, y = 0): Node {
  const node = parent.add(new Node(name).setPosition(x, y).setSize(width, height));
  node.addComponent(Sprite, { frame: frame(name), type: name === 'bar' || name === 'fill' ? 'sliced' : 'simple' });
  return node;
}

class Monster extends Component {
  occupant: Occupant | null = null;
  private bar: Node | null = null;
  private label: Label | null = null;

  override onLoad(): void {
    this.node.addComponent(Skeleton, { data: rig(), action: 'idle' });
    add(this.node, 'bar', 74, 16, 0, -38);
    // Anchored at its left edge, so a shrinking width takes away from the right. The fill spans
    // -35 to 35 inside the bar's -37 to 37.
    this.bar = add(this.node, 'fill', 70, 12, -35, -38).setAnchor(0, 0.5);
    const text = this.node.add(new Node('hp').setPosition(0, -26));
    this.label = text.addComponent(Label, { text: `${FULL}`, size: 20, outline: 2, font: 'number' });
  }

  override update(): void {
    if (!this.occupant || !this.bar || !this.label) return;
    // With hp at half of FULL the fill is 35 wide.
    this.bar.width = (70 * this.occupant.hp) / FULL;
    this.label.text = `${this.occupant.hp}`;
  }
}

let shared: SkeletonData | null = null;
function rig(): SkeletonData {
  const slot = (name: PictureName, y: number, scale: number) =>
    ({ name, bone: name === 'shadow' ? 'root' : 'body', frame: name, at: [0, y] as [number, number], scale }) as const;
  // Built at the first monster and then shared by the others, so the slots and bones are described
  // once per start.
  shared ??= new SkeletonData(
    'monster',
    {
      size: 80,
      bones: [{ name: 'body', at: [0, 0] }],
      slots: [slot('shadow', -30, 1), slot('body', 0, 1), slot('head', 20, 0.6), slot('arm', 0, 0.3)],
      actions: { idle: 'breathe' },
    },
    (name) => frame(name as PictureName),
  );
  return shared;
}

class Field extends Component {
  private readonly battle = new Battle((occupant, damage) => this.showNumber(occupant, damage));
  private readonly bullets: Node[] = [];

  override onLoad(): void {
    for (const occupant of this.battle.occupants) {
      const node = this.node.add(new Node('monster').setPosition(occupant.x, occupant.y));
      node.addComponent(Monster, { occupant });
    }
    // One node per bullet, in the battle's order: update pairs them by index.
    for (const _ of this.battle.bullets) {
      const node = this.node.add(new Node('bullet').setSize(40, 40));
      node.addComponent(Trail, { width: 20, life: 0.15 });
      node.addComponent(Sprite, { frame: frame('bullet') });
      this.bullets.push(node);
    }
  }

  override update(dt: number): void {
    this.battle.step(dt);
    this.battle.bullets.forEach(({ x, y, speedX, speedY }, i) => {
      const node = this.bullets[i];
      node?.setPosition(x, y);
      // The angle is in degrees: a bullet flying straight up, with speedX 0 and speedY 1, gets 90.
      if (node) node.angle = Math.atan2(speedY, speedX) * (180 / Math.PI);
    });
  }

  private showNumber({ x, y }: Occupant, damage: number): void {
    const node = this.node.add(new Node('number').setPosition(x, y));
    node.addComponent(Label, { text: `-${damage}`, size: 36, outline: 4, font: 'number' });
    // Rises by 80 while fading out, then removes itself; otherwise the numbers would pile up and
    // each frame would cost more than the last.
    tween(node)
      .by(NUMBER_SECONDS, { y: 80, opacity: -255 })
      .call(() => node.destroy())
      .start();
  }
}

export async function startEngine(parent: HTMLElement): Promise<Drawn> {
  const screen = await openScreen(parent);
  const atlas = await new Promise<Blob | null>((done) => drawAtlas().toBlob(done));
  const address = URL.createObjectURL(atlas as Blob);
  await pictures.load(address);
  // A rig kept from an earlier start would not be rebuilt with the frames set below.
  shared = null;
  // The pictures lie side by side in the order of PICTURES, so the third one starts at x = 2 *
  // SIDE.
  PICTURES.forEach((name, i) => {
    const at: [number, number, number, number] = [i * SIDE, 0, SIDE, SIDE];
    const borders: [number, number, number, number] = [20, 20, 20, 20];
    frames.set(name, new SpriteFrame(name, address, { kind: 'frame', atlas: '', at, scale: 1, borders }));
  });
  const scene = new Node('battle');
  scene.addComponent(Field);
  director.run(scene);
  return {
    // The step does not depend on real time, so a slow machine plays the same battle.
    draw: () => director.tick(1 / 60),
    close: () => {
      director.run(null);
      screen.close();
    },
  };
}
