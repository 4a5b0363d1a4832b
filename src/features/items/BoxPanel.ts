import { List, type Node } from '#engine';
import { GameConsts } from '#shell/data/GameConsts';
import { ItemManager } from '#shell/data/ItemManager';
import { unlessPending } from '#shell/net/unlessPending';
import { BoxJson, type BoxRow } from '#shell/tables/BoxJson';
import { ItemJson } from '#shell/tables/ItemJson';
import { toast } from '#shell/toast';
import { UIBase } from '#ui/panels/UIBase';
import { fitScroll } from '#ui/tips/fitCard';
import { ItemComponent, type ItemLook } from '#ui/widgets/ItemComponent';

/** Columns and cell size of the contents grid. */
const [COLUMNS, CELL] = [5, 112];
/** Minimum and maximum height of the card. */
const LIMITS: [number, number] = [420, 1100];
/** Padding around the rows of a list. */
const MARGIN = 24;

/** Colour of the name of a box without a quality. */
const PLAIN_NAME = 0x5a3816;

/** Base class of the box panels: shows the box and its contents, and opens it. */
export abstract class BoxPanel extends UIBase {
  protected box: BoxRow | undefined;

  protected showBox(icon: Node, name: Node, look: ItemLook): void {
    this.box = BoxJson.getData(look.id);
    icon.get(ItemComponent)?.show({ isShowKuang: true, isShowTip: false, ...look });
    const { quality = 0 } = ItemJson.getData(look.id) ?? {};
    this.setText(name, ItemManager.getInstance().getName(look.id));
    this.setTextColor(name, GameConsts.getColorByQuality(quality) ?? PLAIN_NAME);
  }

  protected listContents(contents: Node): void {
    const { items = [], item_num = [] } = this.box ?? {};
    const list = this.fitList(contents, Math.ceil(items.length / COLUMNS) * CELL);
    list.render = (row, i) => {
      const look = { isShowKuang: true, isShowNum: true, isShowTip: true };
      row.get(ItemComponent)?.show({ id: items[i] ?? 0, num: item_num[i], ...look });
    };
    list.count = items.length;
  }

  /** Fits the card's height to its rows. */
  protected fitList(contents: Node, length: number): List {
    fitScroll(this.node.child('Panel') as Node, contents, LIMITS, length + MARGIN);
    return contents.get(List) as List;
  }

  /** `selection`: the number of boxes for each reward index. */
  protected openBoxes(count: number, selection?: Record<string, number>): void {
    if (count <= 0) {
      toast('请选择奖励');
      return;
    }
    const items = ItemManager.getInstance();
    unlessPending(this, () => {
      items.recordsCurNum();
      items.reqOpenBox(this.box?.id ?? 0, count, selection, () => {
        this.closeSelf();
        items.doShowGetRewardByRecords();
      });
    });
  }
}
