import { type Node, RenderPicture, Sprite } from '#engine';
import { ui } from '#ui/panels/ui';
import { ExcessiveComponent } from '../core/ExcessiveComponent.ts';
import { SpeedManager } from '../core/SpeedManager.ts';
import { LevelManager } from './LevelManager.ts';

/** Skills of fashions in a small battle, seen on a picture within a panel. There is one battle: the last to play has it. */
export class SkillPreview {
  private picture: RenderPicture | null = null;
  /** Of the game's scene: a screen may cover it, and then it is not drawn. */
  private opacity = 255;

  /** `zone`: where it is seen. `x`: the middle of what is seen, on the battlefield. */
  constructor(
    private readonly zone: Node,
    private readonly x = 0,
  ) {}

  get isOn(): boolean {
    return this.picture !== null;
  }

  /** Shows these skills in turn, from the first. */
  play(skills: readonly number[]): void {
    this.picture ??= this.begin();
    ExcessiveComponent.getInstance().drawField(this.picture, this.x);
    LevelManager.getInstance().gotoLevelPreSkill(true, skills);
    SpeedManager.getInstance().setIsPreView(true);
  }

  /** The battle is over, and the camp as it was. */
  end(): void {
    if (!this.picture) return;
    this.release();
    ExcessiveComponent.getInstance().drawField(null);
    LevelManager.getInstance().backHomeByPreSkill();
    SpeedManager.getInstance().setIsPreView(false);
    if (ui.gameScenePanel) ui.gameScenePanel.opacity = this.opacity;
  }

  /** Looks away; the battle goes on for somebody else. */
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
