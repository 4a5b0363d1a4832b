/*
 * Checks that visual effects of a battle disappear once what caused them is over. Before each test
 * a new field gets a hero and three monsters; one entry of CAUSES then starts effects on it, using
 * the managers' shared instances. The common test first makes sure that some effects are visible,
 * then plays a short shooting phase, runs nine rounds, kills the monsters, clears the grid and
 * expects nothing visible. Logic and drawing advance together, as effects depend on both.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { director } from '#engine';
import { EFlag_Type } from '#shell/data/GameConsts';
import { GameData } from '#shell/data/GameData';
import { eventer } from '#shell/events/eventer';
import { GameEvent } from '#shell/events/GameEvent';
import { MythicalBeastSkillJson } from '#shell/tables/MythicalBeastSkillJson';
import { STEP } from '../core/BattleClock.ts';
import { battleHooks } from '../core/battleHooks.ts';
import { EGameControl_Step } from '../core/EGameControl_Step.ts';
import { EEnemy_Buff } from '../enemies/EnemyConst.ts';
import { loadBattle, TestField } from '../enemies/TestField.testing.ts';
import { BeastSkillManager } from './BeastSkillManager.ts';
import { EEffect_Type } from './EEffect_Type.ts';
import { EffecManager } from './EffecManager.ts';
import { Effect } from './Effect.ts';
import { FashionSkillManager } from './FashionSkillManager.ts';
import { EHero_Buff } from './HeroConsts.ts';
import { HeroManager } from './HeroManager.ts';
import { HeroSkillManager } from './HeroSkillManager.ts';

const { WAIT, SHOOTING } = EGameControl_Step;
/**
 * With the attack fixed at 1000, a hit would need a factor of a billion to kill, so monsters stay
 * until the test kills them.
 */
const HP = 1e12;
const [BEE, BEE_QUEEN] = [9, 10];
const FASHIONS = [1, 2, 3, 4];

let field: TestField;

beforeAll(async () => {
  await loadBattle();
  battleHooks.altar = () => ({ stage: 1, site: [] });
  BeastSkillManager.getInstance().parseConf();
  FashionSkillManager.getInstance().parseConf();
});

/** Monsters of all sizes that attack from anywhere. */
beforeEach(() => {
  vi.spyOn(GameData.getInstance(), 'getAttack').mockReturnValue(1000);
  field = new TestField();
  field.control.step = WAIT;
  field.addHero(HP);
  field.enemies.newEnemy_Normal(field.cell(0, 1), BEE, HP, 1);
  field.enemies.newEnemy_Big(field.cell(1, 6), BEE, HP, 1);
  field.enemies.newEnemy_Boss(field.cell(5, 5), BEE_QUEEN, HP, 1);
});

/** Runs game time with the frames that show it. */
function play(seconds: number): void {
  // Time is rounded up to whole steps: a remainder shorter than STEP still plays a full one. The
  // field goes first, so the frame shows the step just played.
  for (let left = seconds; left > 0; left -= STEP) {
    field.play(STEP);
    director.tick(STEP);
  }
}

/**
 * Returns types instead of a count, so a failure names the effects left over. Without a scene the
 * list is empty.
 */
const shown = (): string[] =>
  (director.scene?.getAll(Effect) ?? []).filter(({ isShow }) => isShow).map(({ type }) => type);

/**
 * Each entry runs inside its test, after the field has been set up, and has to leave at least one
 * effect visible half a second later.
 */
const CAUSES: Record<string, () => void> = {
  'the buffs of monsters': () => {
    for (const monster of field.enemies.getAllMonster()) {
      for (const buff of Object.values(EEnemy_Buff)) monster.addBuff(buff, 1, [1, EFlag_Type.Fire]);
    }
  },
  'disarmed monsters': () => {
    for (const monster of field.enemies.getAllMonster()) monster.addBuff(EEnemy_Buff.JiaoXie, 9, [1]);
  },
  'the buffs of the hero': () => {
    for (const buff of Object.values(EHero_Buff)) HeroManager.getInstance().mainHero?.buffs.addBuff(buff, 1, [1]);
  },
  'burning and mined ground': () => {
    field.grid.setCellMagicFlag([field.cell(0, 1)], 'Fire', 1);
    field.grid.setCellDilei([field.cell(0, 1)], 1);
  },
  'the skills of partners': () => {
    const heroes = HeroManager.getInstance();
    for (const { id, skill } of heroes.data_all.infos) {
      skill.resetLV(5);
      heroes.newHero(id);
    }
    HeroSkillManager.getInstance().checkDoOneCD(false, 20);
    play(80);
  },
  'the skills of beasts': () => {
    for (const { id } of MythicalBeastSkillJson.jsonData) {
      BeastSkillManager.getInstance().useSkill(id);
      // Gives each beast seven game seconds before the next one starts.
      play(7);
    }
  },
  'the skills of fashions': () => {
    for (const id of FASHIONS) eventer.emit(GameEvent.EVENT_RESET_FASHIONSKILL, id, 1);
    // Has to come before the loop below, which casts whatever is equipped.
    eventer.emit(GameEvent.EVENT_RESET_FASHION_EQUIPSKILL, FASHIONS);
    for (const skill of FashionSkillManager.getInstance().equipSkills) skill.doSkill();
  },
  'effects that play once': () => {
    const effects = EffecManager.getInstance();
    for (const type of Object.values(EEffect_Type)) {
      const effect = type === EEffect_Type.Gold ? null : effects.showEffect_ByType(type, 0, 0);
      // A looping effect has no end of its own, so it is taken away by hand.
      if (effect?.loop) effects.removeEffect(effect);
    }
  },
};

it.each(Object.keys(CAUSES))('%s leave no effect behind', (name) => {
  CAUSES[name]?.();
  play(0.5);
  // Without this, a cause that shows nothing would pass the final check.
  expect(shown()).not.toEqual([]);
  field.control.step = SHOOTING; // a wall lasts for a volley
  play(STEP);
  field.control.step = WAIT;
  field.enemies.checkAttack();
  play(2);
  // The rounds follow each other without any time played, so effects that end here finish in the
  // seconds played at the end.
  for (let round = 0; round < 9; round++) {
    field.enemies.checkCellDilei();
    field.enemies.doRound();
    field.grid.doCellRound();
    HeroManager.getInstance().doBuffRound();
  }
  for (const monster of field.enemies.getAllMonster()) monster.die(true);
  field.grid.clearAll(); // mines that nobody has stepped on
  play(3);
  expect(shown()).toEqual([]);
});
