/*
 * Fills a seat's node with one player's data: highlights, number, pedestal, name plate, title and
 * animated figure. `RankLadder` calls `show` on the seats it copies, and uses `isMe` to find the
 * player's own. Parts are switched both on and off, so the result does not depend on what the
 * template had visible.
 */
import type { game } from '#proto';
import { GameData } from '#shell/data/GameData';
import { TitleJson } from '#shell/tables/TitleJson';
import { getNumStr } from '#shell/text/numbers';
import { TrieUtil } from '#shell/text/TrieUtil';
import { SpineDelegateComponent } from '#ui/motion/SpineDelegateComponent';
import { UINodeComponent } from '#ui/panels/UINodeComponent';
import { GameUtil } from '#ui/texts/GameUtil';

const PODIUM = 3;
/** y of the name plate for ranks 1, 2, 3 and the rest: a higher pedestal puts it lower. */
const PLATE = [-132, -116, -108, -92];

/** A player's seat on the ladder of the ranked season. */
export class RankSeat extends UINodeComponent {
  /** `zone` is the terrace, from 1. */
  show(user: game.RankedMatchUser, zone: number): void {
    const { node } = this;
    const { rank = 0, avatar = 0 } = user;
    const isMe = RankSeat.isMe(user);
    for (const name of ['img_myLight', 'img_me', 'part_my']) this.toggle(name, isMe);
    // Rank 2 shows only `img_number2`. Rank 25 on terrace 2 shows `dizuo2` and `img_number_4_2`
    // instead.
    for (let i = 1; i <= PODIUM; i++) {
      this.toggle(`img_number${i}`, rank === i);
      this.toggle(`dizuo${i}`, rank > PODIUM && zone === i);
      this.toggle(`img_number_4_${i}`, rank > PODIUM && zone === i);
    }
    // The podium ranks have number pictures, so their text is emptied.
    this.setText(node.child('lb_num'), rank > PODIUM ? rank : '');
    // Rank 1 takes index 0, so y is -132; rank 25 is capped to 4 and takes index 3, so y is -92.
    this.changePosition(node.child('nd_plate'), { y: PLATE[Math.min(rank, PODIUM + 1) - 1] });
    this.setText(node.find('lb_name'), TrieUtil.replace(user.nickName ?? ''));
    this.setText(node.find('lb_score'), getNumStr(user.score ?? 0));
    this.showTitle(user.title ?? 0);
    const figure = node.child('spine_role')?.get(SpineDelegateComponent);
    figure?.initArmature(GameUtil.getPlayerAvatarSpineUrl(avatar));
    figure?.play('idle');
  }

  /**
   * `userId` is text, so the id is converted before comparing.
   */
  static isMe({ suid }: game.RankedMatchUser): boolean {
    return String(suid) === GameData.getInstance().userId;
  }

  private showTitle(title: number): void {
    const icon = this.node.child('icon_title');
    // Title 0, or one without a table row, hides the icon, and no picture is set for it.
    const isKnown = title > 0 && TitleJson.getData(title) !== undefined;
    this.toggle('icon_title', isKnown);
    if (isKnown) this.setSpriteFrame(icon, `title_icon_${title}`);
  }

  private toggle(name: string, on: boolean): void {
    const part = this.node.child(name);
    if (part) part.active = on;
  }
}
