/*
 * Hands the hero, bullet, effect and magic component classes to the engine's registry as a side
 * effect of being imported.
 */
import { components } from '#engine';
import { Bullet } from './Bullet.ts';
import { Effect } from './Effect.ts';
import { EffectAddHeroBullet } from './EffectAddHeroBullet.ts';
import { EffectEnemyDie } from './EffectEnemyDie.ts';
import { EffectGetBullet, EffectGetHero } from './effectCards.ts';
import { Hero } from './Hero.ts';
import { Hero_HPBar } from './Hero_HPBar.ts';
import { Magic_Bullet } from './magic/Magic_Bullet.ts';
import { Magic_Clip } from './magic/Magic_Clip.ts';
import { Magic_ClipBaozhatu } from './magic/Magic_ClipBaozhatu.ts';
import { Magic_ClipChain } from './magic/Magic_ClipChain.ts';
import { Magic_ClipEvent } from './magic/Magic_ClipEvent.ts';
import { Magic_ClipHuiLing } from './magic/Magic_ClipHuiLing.ts';

// The shorthand properties make each class's identifier its key, so renaming a class also changes
// the name under which it is registered. A new component has to be both imported and listed.
components.register({
  Bullet,
  Effect,
  EffectAddHeroBullet,
  EffectEnemyDie,
  EffectGetBullet,
  EffectGetHero,
  Hero,
  Hero_HPBar,
  Magic_Bullet,
  Magic_Clip,
  Magic_ClipBaozhatu,
  Magic_ClipChain,
  Magic_ClipEvent,
  Magic_ClipHuiLing,
});
