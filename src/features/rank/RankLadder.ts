import { instantiate, type Node, ScrollView } from '#engine';
import type { game } from '#proto';
import type { UIBase } from '#ui/panels/UIBase';
import { ShowInCameraZoneComp } from '#ui/screen/ShowInCameraZoneComp';
import type { auto_PrefabUI_RankCompePanel } from '#views';
import { BELOW_PODIUM, ladder } from './ladder.ts';
import { RankSeat } from './RankSeat.ts';

/** From the top of the scene to the first terrace: the podium. */
const HEAD = 1062;
/** What a terrace has below its floor, and from there to the next one. */
const FOOT = 490;
const GAP = 120;
/** Where the wall begins, and how much longer than the floor it is. */
const WALL = { top: -160, more: 150 };
/** Of the floor beyond its own height: what lies above the wall, and its rim. */
const FLOOR_MORE = 320;
/** From the end of the floor to the middle of the stairs. */
const STAIRS = 140;
const MARKER = 150;
const FLOWERS = 122;
/** Seats that are built at the same moment, and the seconds until the next ones are. */
const BATCH = { size: 5, seconds: 0.1 };

type Zone = 1 | 2 | 3;

/** The group on its terraces, the best on top. */
export class RankLadder {
  /** What was copied for those who stand here now. */
  private copies: Node[] = [];
  /** Brings the own seat into view. */
  private offset = 0;

  constructor(
    private readonly panel: UIBase,
    private readonly view: auto_PrefabUI_RankCompePanel,
    private readonly onOwnSeat: (isVisible: boolean, isBelow: boolean) => void,
  ) {}

  /** One list for each terrace; the last one goes when nobody stands there. */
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
      const floor = ladder.floor(users.length + skipped);
      node.y = -top;
      this.lengthen(node, floor);
      users.forEach((user, i) => {
        this.seat(user, zone, skipped + i);
        const isOnTop = zone === 1 && i < 2;
        if (RankSeat.isMe(user) && !isOnTop) depth = top - ladder.seat(skipped + i).y;
      });
      top += floor + FOOT;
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

  private lengthen(node: Node, floor: number): void {
    const wall = floor + WALL.more;
    const place = (name: string, size: { height?: number; y?: number }): void => {
      Object.assign(node.child(name) as Node, size);
    };
    place('floor', { height: floor + FLOOR_MORE });
    place('stairs', { y: -floor - FLOOR_MORE - STAIRS });
    place('wall1', { height: wall });
    place('wall2', { height: wall });
    const pillars = node.child('pillars') as Node;
    for (const y of ladder.pillars(wall)) this.copy(this.view.pillar, pillars).y = -y;
    this.copy(this.view.flowers, pillars).y = -wall - FLOWERS;
  }

  /** Fifty seats at once would be felt: they come in small groups. */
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

  /** From a seat to the one before it. */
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
