/*
 * Steps a Battle and mirrors its state into PixiJS objects, then renders, all inside one draw
 * call. The setup builds textures, fonts, monsters and bullets once; draw afterwards only moves
 * and changes them. Damage numbers are the exception: the battle's callback adds them during a
 * step, and draw ages and destroys them. The battle's y axis points up and Pixi's points down,
 * hence the many HEIGHT - y.
 */
import {
  BitmapFont,
  BitmapText,
  Container,
  ImageSource,
  MeshRope,
  NineSliceSprite,
  Point,
  Rectangle,
  Sprite,
  Texture,
  WebGLRenderer,
} from 'pixi.js';
import { drawAtlas, PICTURES, type PictureName, SIDE } from './atlas.ts';
import { Battle, FULL, HEIGHT, NUMBER_SECONDS, type Occupant } from './Battle.ts';
import type { Drawn } from './page.ts';

/**
 * Points per trail. One is added per frame, so nine of them cover the last 8 / 60 = 0.13 seconds
 * of flight.
 */
const TRAIL = 9;

/** The same battle written directly with PixiJS. */
export async function startPixi(parent: HTMLElement): Promise<Drawn> {
  const renderer = new WebGLRenderer();
  await renderer.init({ width: parent.clientWidth, height: parent.clientHeight, antialias: false });
  parent.append(renderer.canvas as HTMLCanvasElement);
  const source = new ImageSource({ resource: drawAtlas(), alphaMode: 'premultiply-alpha-on-upload' });
  const textures = new Map(
    PICTURES.map((name, i) => [name, new Texture({ source, frame: new Rectangle(i * SIDE, 0, SIDE, SIDE) })]),
  );
  const texture = (name: PictureName) => textures.get(name) as Texture;
  const stage = new Container();
  // The battle is laid out 750 units wide: a parent of 375 pixels gives a scale of 0.5.
  stage.scale.set(parent.clientWidth / 750);
  const numbers: { text: BitmapText; left: number }[] = [];
  const font = (name: string, fontSize: number, width: number): { fontFamily: string; fontSize: number } => {
    const stroke = { width, color: 0x3b2a4a };
    const style = { fontFamily: 'sans-serif', fontWeight: 'bold', fontSize, fill: 0xffffff, stroke } as const;
    // Only these characters get glyphs, which is enough for hp and for damage such as -12.
    BitmapFont.install({ name, style, chars: '0123456789-' });
    return { fontFamily: name, fontSize };
  };
  // The stroke widths are twice the outlines in engineBattle.ts, since a stroke is centred on the
  // glyph's edge and half of it falls inside.
  const damageStyle = font('damage', 36, 8);
  const hpStyle = font('hp', 20, 4);

  const battle = new Battle(({ x, y }, damage) => {
    const text = new BitmapText({ text: `-${damage}`, style: damageStyle, anchor: 0.5 });
    text.position.set(x, HEIGHT - y);
    stage.addChild(text);
    numbers.push({ text, left: NUMBER_SECONDS });
  });

  const sprite = (name: PictureName, width: number, height: number, into: Container): Sprite => {
    const made = new Sprite({ texture: texture(name), anchor: 0.5 });
    made.setSize(width, height);
    return into.addChild(made);
  };

  const monsters = battle.occupants.map((occupant: Occupant) => {
    const node = stage.addChild(new Container());
    node.position.set(occupant.x, HEIGHT - occupant.y);
    const parts = [
      sprite('shadow', 64, 64, node),
      sprite('body', 64, 64, node),
      sprite('head', 38, 38, node),
      sprite('arm', 19, 19, node),
    ];
    const bars = (['bar', 'fill'] as const).map((name) => {
      const edges = { leftWidth: 20, rightWidth: 20, topHeight: 20, bottomHeight: 20 };
      const bar = new NineSliceSprite({
        texture: texture(name),
        ...edges,
        width: name === 'bar' ? 74 : 70,
        height: name === 'bar' ? 16 : 12,
      });
      // A nine-slice sprite is placed by its top left corner here. Both bars are centred at y =
      // 38: 30 + 16 / 2 and 32 + 12 / 2.
      bar.position.set(name === 'bar' ? -37 : -35, name === 'bar' ? 30 : 32);
      return node.addChild(bar);
    });
    const text = node.addChild(new BitmapText({ text: `${FULL}`, style: hpStyle, anchor: 0.5 }));
    text.y = 26;
    return { occupant, parts, fill: bars[1] as NineSliceSprite, text };
  });

  const bullets = battle.bullets.map((bullet) => {
    const points = Array.from({ length: TRAIL }, () => new Point(bullet.x, HEIGHT - bullet.y));
    stage.addChild(new MeshRope({ texture: texture('bullet'), points }));
    // The picture is added after its rope, so it is drawn on top of the trail.
    return { bullet, points, picture: sprite('bullet', 40, 40, stage) };
  });

  let time = 0;
  const draw = (): void => {
    const dt = 1 / 60;
    time += dt;
    battle.step(dt);
    for (const { bullet, points, picture } of bullets) {
      picture.position.set(bullet.x, HEIGHT - bullet.y);
      // Negated because the y axis is flipped.
      picture.rotation = -Math.atan2(bullet.speedY, bullet.speedX);
      // Moves each point to its successor's place, oldest first, so no position is overwritten
      // before it is copied. The rope holds these same Point objects, so they are changed and not
      // replaced.
      for (let i = 0; i < TRAIL - 1; i++) points[i]?.copyFrom(points[i + 1] as Point);
      points[TRAIL - 1]?.set(bullet.x, HEIGHT - bullet.y);
    }
    monsters.forEach(({ occupant, parts, fill, text }, i) => {
      const breath = Math.sin(time * 4 + i);
      parts.forEach((part, k) => {
        // The factor k keeps the shadow still and moves the later parts further; k = 2 is the
        // head, which rests 20 above the centre.
        part.y = breath * k - (k === 2 ? 20 : 0);
        part.rotation = breath * 0.03 * k;
      });
      fill.width = (70 * occupant.hp) / FULL;
      text.text = `${occupant.hp}`;
    });
    for (const number of numbers) {
      number.left -= dt;
      number.text.y -= (80 * dt) / NUMBER_SECONDS;
      number.text.alpha = number.left / NUMBER_SECONDS;
    }
    // All numbers live equally long and are pushed in order of age, so checking the front is
    // enough. This runs before rendering, so none is drawn with a negative alpha.
    while (numbers[0] && numbers[0].left <= 0) numbers.shift()?.text.destroy();
    renderer.render({ container: stage });
  };
  return {
    draw,
    close: () => {
      (renderer.canvas as HTMLCanvasElement).remove();
      stage.destroy({ children: true });
      // The names are registered globally, so they are released for the next start.
      for (const name of ['damage', 'hp']) BitmapFont.uninstall(name);
      renderer.destroy();
    },
  };
}
