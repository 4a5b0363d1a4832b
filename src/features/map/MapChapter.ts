import { stageTitle } from '#battle/levels/stageTitle';
import { Label, type Node, setMaterial } from '#engine';

/** A chapter on the map: its island, its markers, and the stepping stones to the next chapter. */
export class MapChapter {
  private readonly area: Node;

  constructor(
    readonly chapter: number,
    readonly tile: Node,
    slot: number,
  ) {
    this.area = tile.child(`nd_${slot}`) as Node;
    this.flag = tile.find(`flag_${slot}`) as Node;
  }

  /** The tap target. */
  readonly flag: Node;

  get stones(): readonly Node[] {
    return this.part('nd_pos').children;
  }

  /** The marker on which the hero is placed. */
  get target(): Node {
    return this.part('img_target');
  }

  /** The banner that is planted when the hero first arrives. */
  get banner(): Node {
    return this.part('img_qizi');
  }

  get name(): Node {
    return this.part('nd_name');
  }

  get pictures(): readonly [open: Node, locked: Node] {
    return [this.area.child('img_unlock') as Node, this.area.child('img_lock') as Node];
  }

  /** Draws the chapter for a player whose newest chapter is `reached`. */
  refresh(reached: number, isLast: boolean): void {
    const { chapter, target } = this;
    this.open(chapter <= reached);
    this.part('nd_pos').active = chapter <= reached && !isLast;
    this.part('img_unlock').active = chapter < reached;
    target.active = chapter === reached || chapter === reached + 1;
    setMaterial(target, chapter > reached ? 'grey' : 'normal');
    this.name.active = chapter <= reached + 1;
    this.banner.active = false;
    const label = this.name.child('lb_name')?.get(Label);
    if (label) label.text = stageTitle(chapter);
  }

  /** Shows the island in colour, or grey and locked. */
  open(isOpen: boolean): void {
    const [open, locked] = this.pictures;
    open.active = isOpen;
    locked.active = !isOpen;
  }

  /** Marks the chapter as passed and shows its stepping stones. */
  leave(): void {
    this.part('img_unlock').active = true;
    this.target.active = false;
    this.part('nd_pos').active = true;
  }

  private part(name: string): Node {
    return this.flag.child(name) as Node;
  }
}
