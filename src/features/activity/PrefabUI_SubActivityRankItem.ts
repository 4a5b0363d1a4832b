/*
 * Fills one ranking row from a user record and marks the player's own row with a different
 * background.
 */
import { bindView } from '#engine';
import type { game } from '#proto';
import { TrieUtil } from '#shell/text/TrieUtil';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { PlayerIconAndTitle } from '#ui/widgets/PlayerIconAndTitle';
import type { auto_PrefabUI_WuhuiRankItem } from '#views';
import type { SubActivityRankInfo } from './SubActivityRankInfo.ts';

/**
 * `info` is needed beside the user to recognise the player's own row and to find the images of
 * this activity.
 */
interface Entry {
  user: game.RankUser;
  info: SubActivityRankInfo;
}

/** A row of the ranking below the top three. */
export class PrefabUI_SubActivityRankItem extends ListItemRender<Entry> {
  protected override onRender({ user, info }: Entry): void {
    const view = bindView<auto_PrefabUI_WuhuiRankItem>(this.node);
    // The suffix is 0 for the player's own row and 1 for the others.
    this.setSpriteFrame(view.icon_rankBg, `${info.rankPrefixUrl}_rankBg1_${info.isSelfRank(user.suid) ? 0 : 1}`);
    view.PlayerIconAndTitle.get(PlayerIconAndTitle)?.show(user);
    this.setText(view.lb_rank, user.rank ?? 0);
    this.setText(view.lb_name, TrieUtil.replace(user.nickName ?? ''));
    this.setText(view.lb_score, user.score ?? 0);
  }
}
