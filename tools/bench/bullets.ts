import type { HeapProfiler } from 'node:inspector';
import { Session } from 'node:inspector/promises';
import matter from 'matter-js';
import '../../src/main.ts';
import type { GameCell } from '#battle/core/GameCell';
import { EnemyManager } from '#battle/enemies/EnemyManager';
import { loadBattle, TestField } from '#battle/enemies/TestField.testing';
import { director, type Point } from '#engine';
import { GameConsts } from '#shell/data/GameConsts';
import { FullBattle } from '../../src/dev/FullBattle.ts';
import { type Measurement, median } from './Measurement.ts';

const { Bodies, Body, Composite, Engine } = matter;
const BULLETS = 300;
const WARM = 500;
const STEPS = 1000;
/** Number of steps in a measured flight: too few for a bullet to cross the field. */
const FLIGHT = 60;
/** Number of flights whose allocations are sampled. */
const SAMPLED = 50;

/** Sets up the battlefield alone, without running frames. */
async function openBattle(place?: (cell: GameCell) => unknown): Promise<FullBattle> {
  const { debug } = console;
  console.debug = () => {}; // the tables log their names as they are read
  await loadBattle();
  console.debug = debug;
  new TestField().addHero();
  return new FullBattle(BULLETS, place);
}

/** Median nanoseconds of a step per bullet; `between` is not measured. */
function time(step: () => void, between: () => void): number {
  const times: number[] = [];
  for (let i = 0; i < WARM + STEPS; i++) {
    const from = performance.now();
    step();
    if (i >= WARM) times.push(performance.now() - from);
    between();
  }
  return (median(times) * 1e6) / BULLETS;
}

let battle: Promise<number> | undefined;
const battleTime = (): Promise<number> => {
  battle ??= openBattle().then((volley) =>
    time(
      () => volley.step(),
      () => {
        volley.fill();
        director.tick(1 / 60); // numbers fade, monsters flinch
      },
    ),
  );
  return battle;
};

/** The same measurement in matter-js: as many frictionless balls among boxes at the same positions. */
function matterTime(): number {
  const { SCENE_LEFT, SCENE_RIGHT, SCENE_TOP, HERO_Y, CELL_WIDTH } = GameConsts;
  const engine = Engine.create({ gravity: { x: 0, y: 0 } });
  const still = { isStatic: true, restitution: 1, friction: 0 };
  const [width, height] = [SCENE_RIGHT - SCENE_LEFT, SCENE_TOP - HERO_Y];
  const boxes = FullBattle.cells.map(({ index_X, index_Y }) =>
    Bodies.rectangle((index_X + 0.5) * CELL_WIDTH, (index_Y + 0.5) * CELL_WIDTH, CELL_WIDTH, CELL_WIDTH, still),
  );
  const walls = [
    Bodies.rectangle(width / 2, -50, width + 200, 100, still),
    Bodies.rectangle(width / 2, height + 50, width + 200, 100, still),
    Bodies.rectangle(-50, height / 2, 100, height, still),
    Bodies.rectangle(width + 50, height / 2, 100, height, still),
  ];
  const balls = Array.from({ length: BULLETS }, (_, i) => {
    const options = { restitution: 1, friction: 0, frictionAir: 0, inertia: Number.POSITIVE_INFINITY };
    const ball = Bodies.circle(20 + ((i * 53) % (width - 40)), height - 30 - (i % 5) * 20, 5, {
      ...options,
      collisionFilter: { group: -1 }, // bullets pass through each other
    });
    Body.setVelocity(ball, FullBattle.speed(i));
    return ball;
  });
  Composite.add(engine.world, [...boxes, ...walls, ...balls]);
  return time(
    () => Engine.update(engine, 1000 / 60),
    () => {},
  );
}

/** Bytes that a step allocates while all bullets are in flight, before the first one returns. */
async function allocated(): Promise<number> {
  const volley = await openBattle((cell) => EnemyManager.getInstance().newEnemy_Stone(cell, 1));
  const topRow = (i: number): Point => ({ x: 98 * ((i % 7) - 3), y: GameConsts.SCENE_TOP - 49 });
  let bytes = 0;
  for (let round = 0; round < WARM; round++) {
    volley.recall();
    volley.fill(topRow);
    const fly = (): void => {
      for (let i = 0; i < FLIGHT; i++) volley.step();
    };
    if (round < WARM - SAMPLED) fly();
    else bytes += await allocatedBy('step', fly);
  }
  return bytes / SAMPLED / FLIGHT;
}

/** Bytes that `work` allocates in the function of that name and its callees. */
async function allocatedBy(name: string, work: () => void): Promise<number> {
  const session = new Session();
  session.connect();
  const everything = { includeObjectsCollectedByMajorGC: true, includeObjectsCollectedByMinorGC: true };
  await session.post('HeapProfiler.startSampling', { samplingInterval: 64, ...everything } as object);
  work();
  const { profile } = await session.post('HeapProfiler.stopSampling');
  session.disconnect();
  const sum = (node: HeapProfiler.SamplingHeapProfileNode, isInside: boolean): number => {
    const counts = isInside || node.callFrame.functionName === name;
    return node.children.reduce((total, child) => total + sum(child, counts), counts ? node.selfSize : 0);
  };
  return sum(profile.head, false);
}

export default [
  { name: 'bullet.step', unit: 'ns', measure: battleTime },
  { name: 'bullet.vs.matter', unit: 'ratio', measure: async () => (await battleTime()) / matterTime() },
  { name: 'bullet.alloc', unit: 'bytes', measure: allocated },
] satisfies Measurement[];
