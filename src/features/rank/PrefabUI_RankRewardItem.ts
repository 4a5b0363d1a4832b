/*
 * Draws one milestone: its text, its reward, one of three claim states and the first player to get
 * there. State and player are taken as they stand in the RankRewardInfo, so they must be up to
 * date before the render. A tap sends the milestone's board and target to RankManager.
 */
import { bindView } from '#engine';
import { claim } from '#features/common/claim';
import { GameData } from '#shell/data/GameData';
import { time } from '#shell/net/time';
import { Language } from '#shell/text/Language';
import { TrieUtil } from '#shell/text/TrieUtil';
import { ListItemRender } from '#ui/lists/ListItemRender';
import { ItemComponent } from '#ui/widgets/ItemComponent';
import { PlayerIconAndTitle } from '#ui/widgets/PlayerIconAndTitle';
import type { auto_PrefabUI_RankRewardItem } from '#views';
import { EBoard } from './EBoard.ts';
import { RankCompetionUtil } from './RankCompetionUtil.ts';
import { RankManager } from './RankManager.ts';
import { ERankRewardState, type RankRewardInfo } from './RankRewardInfo.ts';

const first = (what: string): string =>
  `本服 <color=#f5b406><outline color=#35054e width=4>首位${what}</outline></color> `;

/**
 * {num} is filled in on render. The colour tags are part of the text given to getStrByStr, so
 * changing them also changes what is passed for translation.
 */
const DESCRIPTIONS: Record<EBoard, string> = {
  [EBoard.power]: `${first('战力')}达到{num}的玩家`,
  [EBoard.chapter]: `${first('通关')}第{num}章的玩家`,
  [EBoard.tower]: `${first('通关')}无尽试炼第{num}层的玩家`,
  [EBoard.ranked]: `${first('段位')}达到{num}的玩家`,
};

/** A milestone of a leaderboard: the first player to reach it, and the reward that everybody gets for it. */
export class PrefabUI_RankRewardItem extends ListItemRender<RankRewardInfo> {
  private view!: auto_PrefabUI_RankRewardItem;

  protected override readyNodeTree(): void {
    this.view = bindView(this.node);
  }

  protected override onItemEnable(): void {
    this.onTapEvent(this.view.btn_recive, () => this.claim());
  }

  protected override onRender(info: RankRewardInfo): void {
    const { view } = this;
    const { rankId, target, reward } = info.c;
    // The ranked board has a tier as its target and needs the tier's name; elsewhere the number
    // goes in as it is, so 12 stays 12.
    const num = rankId === EBoard.ranked ? RankCompetionUtil.getRankName(target) : target;
    this.setRichText(view.lb_desc, Language.getStrByStr(DESCRIPTIONS[rankId as EBoard], { num }));
    // One item is shown: [[7, 100], [8, 5]] gives id 7 and count 100, and an empty reward gives 0
    // and 0.
    const [[id, count] = [0, 0]] = reward;
    view.ItemIcon.get(ItemComponent)?.show({ id, num: count });
    view.btn_unreached.active = info.state === ERankRewardState.unreached;
    view.btn_recive.active = info.state === ERankRewardState.claimable;
    view.nd_claimed.active = info.state === ERankRewardState.claimed;
    this.drawFirst(info);
  }

  private drawFirst({ state, user }: RankRewardInfo): void {
    const { view } = this;
    // A recorded player stays hidden while the state is unreached.
    const isKnown = user !== undefined && state !== ERankRewardState.unreached;
    view.nd_first.active = isKnown;
    view.nd_nobody.active = !isKnown;
    if (!isKnown) return;
    view.PlayerIconAndTitle.get(PlayerIconAndTitle)?.show(user);
    this.setText(view.lb_name, TrieUtil.replace(user.nickName ?? ''));
    this.setText(view.lb_time, time.format(user.timestamp ?? 0, 'yyyy-mm-dd'));
    view.nd_me.active = user.suid === Number(GameData.getInstance().userId);
  }

  private claim(): void {
    if (!this.data) return;
    const { rankId, target } = this.data.c;
    // This calls the imported claim, not the method of the same name, which would need "this." in
    // front.
    claim((done) => RankManager.getInstance().reqRankReward(rankId, target, done));
  }
}
