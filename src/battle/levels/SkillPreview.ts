import { type Node, RenderPicture, Sprite } from '#engine';
import { ui } from '#ui/panels/ui';
import { ExcessiveComponent } from '../core/ExcessiveComponent.ts';
import { SpeedManager } from '../core/SpeedManager.ts';
import { LevelManager } from './LevelManager.ts';

/** Renders the fashion skill preview into a panel. There is only one battlefield, so the last `play` takes it over. */
export class SkillPreview {
  private picture: RenderPicture | null = null;
  /** The game scene's opacity before the preview; it is 0 while a full screen covers the scene. */
  private opacity = 255;

  /** `zone`: the node that shows the picture. `x`: the horizontal centre of the view on the battlefield. */
  constructor(
    private readonly zone: Node,
    private readonly x = 0,
  ) {}

  get isOn(): boolean {
    return this.picture !== null;
  }

  /** Plays these skills in a loop, from the first. Does nothing while a run uses the battlefield. */
  play(skills: readonly number[]): void {
    if (!ExcessiveComponent.getInstance().isHome) return;
    this.picture ??= this.begin();
    ExcessiveComponent.getInstance().drawField(this.picture, this.x);
    LevelManager.getInstance().gotoLevelPreSkill(true, skills);
    SpeedManager.getInstance().setIsPreView(true);
  }

  /** Ends the preview and restores the camp. */
  end(): void {
    if (!this.picture) return;
    this.release();
    ExcessiveComponent.getInstance().drawField(null);
    LevelManager.getInstance().backHomeByPreSkill();
    SpeedManager.getInstance().setIsPreView(false);
    if (ui.gameScenePanel) ui.gameScenePanel.opacity = this.opacity;
  }

  /** Frees the picture and leaves the battle running, for another preview that has taken it over. */
  release(): void {
    const sprite = this.zone.get(Sprite);
    if (sprite) sprite.frame = null;
    this.picture?.free();
    this.picture = null;
  }

  private begin(): RenderPicture {
    const picture = new RenderPicture(this.zone.width, this.zone.height);
    const sprite = this.zone.get(Sprite);
    if (sprite) sprite.frame = picture;
    const scene = ui.gameScenePanel;
    if (scene) {
      this.opacity = scene.opacity;
      scene.opacity = 255;
    }
    return picture;
  }
}
