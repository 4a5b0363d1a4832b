import { components } from '#engine';
import { Bullet } from './Bullet.ts';
import { Effect } from './Effect.ts';
import { EffectAddHeroBullet } from './EffectAddHeroBullet.ts';
import { EffectEnemyDie } from './EffectEnemyDie.ts';
import { EffectGetBullet, EffectGetHero } from './effectCards.ts';
import { Hero } from './Hero.ts';
import { Hero_HPBar } from './Hero_HPBar.ts';

components.register({
  Bullet,
  Effect,
  EffectAddHeroBullet,
  EffectEnemyDie,
  EffectGetBullet,
  EffectGetHero,
  Hero,
  Hero_HPBar,
});
