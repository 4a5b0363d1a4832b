/*
 * Registers the battle's components with the engine as a side effect of being imported. The
 * shorthand keys serve as the registered names, so renaming an import also changes its key.
 */
import { components } from '#engine';
import { ExcessiveComponent } from './ExcessiveComponent.ts';
import { GameDropHero } from './GameDropHero.ts';
import { GameDropItem } from './GameDropItem.ts';
import { GameManager } from './GameManager.ts';
import { GameScene } from './GameScene.ts';
import { GameScene_Background } from './GameScene_Background.ts';
import { LineManager } from './LineManager.ts';
import { ShowText } from './ShowTextManager.ts';

components.register({
  ExcessiveComponent,
  GameDropHero,
  GameDropItem,
  GameManager,
  GameScene,
  GameScene_Background,
  LineManager,
  ShowText,
});
