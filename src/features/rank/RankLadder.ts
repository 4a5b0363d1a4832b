import { instantiate, type Node, ScrollView } from '#engine';
import type { game } from '#proto';
import type { UIBase } from '#ui/panels/UIBase';
import { ShowInCameraZoneComp } from '#ui/screen/ShowInCameraZoneComp';
import type { auto_PrefabUI_RankCompePanel } from '#views';
import { BELOW_PODIUM, ladder } from './ladder.ts';
import { RankSeat } from './RankSeat.ts';

/** Height of the podium above the first terrace. */
const HEAD = 1062;
/** Height of a terrace below its platform, and the gap to the next terrace. */
const FOOT = 490;
const GAP = 120;
/** Top of the wall, and how much longer it is than the platform. */
const WALL = { top: -160, more: 150 };
/** Extra height of the platform's picture: the part above the wall, and the rim. */
const PLATFORM_EXTRA = 320;
/** Distance from the end of the platform to the centre of the stairs. */
const STAIRS = 140;
const MARKER = 150;
const FLOWERS = 122;
/** Seats created per batch, and the seconds between batches. */
const BATCH = { size: 5, seconds: 0.1 };

type Zone = 1 | 2 | 3;

/** Builds the ladder of the player's group: seats on terraces, with the best rank on top. */
export class RankLadder {
  /** The nodes copied from templates, destroyed by `clear`. */
  private copies: Node[] = [];
  /** Scroll offset that shows the player's own seat. */
  private offset = 0;

  constructor(
    private readonly panel: UIBase,
    private readonly view: auto_PrefabUI_RankCompePanel,
    private readonly onOwnSeat: (isVisible: boolean, isBelow: boolean) => void,
  ) {}

  /** Takes one list of players per terrace. The third terrace is hidden when it is empty. */
  build(zones: readonly (readonly game.RankedMatchUser[])[]): void {
    const { view } = this;
    this.clear();
    let top = HEAD;
    let depth = 0;
    for (const zone of [1, 2, 3] as const) {
      const users = zones[zone - 1] ?? [];
      const skipped = zone === 1 ? 0 : BELOW_PODIUM;
      const node = view[`nd_zone${zone}`];
      node.active = zone < 3 || users.length > 0;
      if (!node.active) continue;
      if (zone > 1) top += GAP;
      const platform = ladder.platform(users.length + skipped);
      node.y = -top;
      this.lengthen(node, platform);
      users.forEach((user, i) => {
        this.seat(user, zone, skipped + i);
        const isOnTop = zone === 1 && i < 2;
        if (RankSeat.isMe(user) && !isOnTop) depth = top - ladder.seat(skipped + i).y;
      });
      top += platform + FOOT;
    }
    view.nd_up.y = view.nd_upDown.y = view.nd_zone2.y + MARKER;
    view.nd_down.y = view.nd_zone3.y + MARKER;
    view.nd_scene.height = top;
    this.offset = depth - this.panel.node.height / 2 - MARKER;
  }

  goMyPos(): void {
    this.view.scroll.get(ScrollView)?.scrollTo({ y: this.offset }, 0.2);
  }

  clear(): void {
    for (const copy of this.copies.splice(0)) copy.destroy();
  }

  private lengthen(node: Node, platform: number): void {
    const wall = platform + WALL.more;
    const setPart = (name: string, size: { height?: number; y?: number }): void => {
      Object.assign(node.child(name) as Node, size);
    };
    setPart('floor', { height: platform + PLATFORM_EXTRA });
    setPart('stairs', { y: -platform - PLATFORM_EXTRA - STAIRS });
    setPart('wall1', { height: wall });
    setPart('wall2', { height: wall });
    const pillars = node.child('pillars') as Node;
    for (const y of ladder.pillars(wall)) this.copy(this.view.pillar, pillars).y = -y;
    this.copy(this.view.flowers, pillars).y = -wall - FLOWERS;
  }

  /** Seats are created in batches, because fifty in one frame would cause a stutter. */
  private seat(user: game.RankedMatchUser, zone: Zone, index: number): void {
    const node = this.view[`nd_zone${zone}`];
    const here = ladder.seat(index);
    const show = (): void => {
      if (index > BELOW_PODIUM) this.line(node, zone, index);
      const seat = this.copy(this.view.ndSeat0_1, node.child('seats') as Node).setPosition(here.x, here.y);
      seat.get(RankSeat)?.show(user, zone);
      if (RankSeat.isMe(user)) seat.get(ShowInCameraZoneComp)?.setChangeCb(this.onOwnSeat);
    };
    this.panel.scheduleOnce(show, BATCH.seconds * Math.floor((user.rank ?? 0) / BATCH.size));
  }

  /** Draws the line from a seat to the previous one. */
  private line(node: Node, zone: Zone, index: number): void {
    const [here, before] = [ladder.seat(index), ladder.seat(index - 1)];
    const [x, y] = [before.x - here.x, before.y - here.y];
    const line = this.copy(this.view[`img_line${zone}`], node.child('lines') as Node).setPosition(here.x, here.y);
    line.angle = (Math.atan2(y, x) * 180) / Math.PI;
    line.width = Math.hypot(x, y);
  }

  private copy(template: Node, parent: Node): Node {
    const copy = parent.add(instantiate(template));
    copy.active = true;
    this.copies.push(copy);
    return copy;
  }
}
