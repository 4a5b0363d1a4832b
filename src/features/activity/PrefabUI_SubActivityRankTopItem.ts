/*
 * Fills one podium position from a ranked user, or switches to the empty look when there is none.
 * Title, name and score are set at once, while the figure loads on its own and is not awaited.
 */
import type { game } from '#proto';
import { TitleJson } from '#shell/tables/TitleJson';
import { TrieUtil } from '#shell/text/TrieUtil';
import { SpineDelegateComponent } from '#ui/motion/SpineDelegateComponent';
import { UINodeComponent } from '#ui/panels/UINodeComponent';
import { GameUtil } from '#ui/texts/GameUtil';

/** One position of the podium, which may be empty. */
export class PrefabUI_SubActivityRankTopItem extends UINodeComponent {
  updateView(user: game.RankUser | undefined): void {
    const { node } = this;
    for (const [name, on] of [
      ['nd_player', user !== undefined],
      ['nd_empty', user === undefined],
    ] as const) {
      const part = node.child(name);
      if (part) part.active = on;
    }
    if (!user) return;
    this.showFigure(user.avatar);
    const title = node.find('icon_title');
    // A title shows only if the user has one and the table knows it, so no sprite is requested for
    // an unknown id.
    if (title) title.active = Boolean(user.title && TitleJson.getData(user.title));
    if (title?.active) this.setSpriteFrame(title, `title_icon_${user.title}`);
    this.setText(node.find('lb_playerName'), TrieUtil.replace(user.nickName ?? ''));
    this.setText(node.find('lb_score'), user.score ?? 0);
  }

  private async showFigure(avatar = 0): Promise<void> {
    const figure = this.node.find('spine_role')?.get(SpineDelegateComponent);
    // The animation starts only after the armature reports success; a missing `spine_role` node
    // ends here quietly.
    if (await figure?.initArmature(GameUtil.getPlayerAvatarSpineUrl(avatar, true)))
      figure?.play('idle', { loop: true });
  }
}
