import { bundles, director, frames, instantiate, Label, List, type Node, type Prefab, ScrollView } from '#engine';
import { ItemJson } from '#shell/tables/ItemJson';
import { addressOf } from '#ui/panels/prefabName';
import { UIManager } from '#ui/panels/UIManager';
import { ui } from '#ui/panels/ui';
import { ItemComponent } from '#ui/widgets/ItemComponent';
import { panelTour } from './panelTour.ts';

const FRAME = 1 / 60;
const ROWS = 1000;
/** Units that the list moves in a frame. */
const FLING = 45;

const picture = (): Promise<number> => new Promise(requestAnimationFrame);

/** Benchmarks of the interface in a browser, in milliseconds of script. */
export const interfaceTimes = {
  /** Time from `ui.open` to the drawn panel, for each of `times` openings. The panel is instantiated every time. */
  async open(name: string, times: number): Promise<number[]> {
    const panel = addressOf(name);
    const measured: number[] = [];
    frames.stop();
    for (let i = 0; i < times; i++) {
      ui.destroy({ panel });
      director.tick(FRAME);
      await picture();
      const from = performance.now();
      await panelTour.open(name);
      director.tick(FRAME);
      measured.push(performance.now() - from);
      ui.close({ panel, ignoreCloseAnim: true });
    }
    frames.start();
    return measured;
  },

  /** Time of each of `count` frames while a list of a thousand goods scrolls. */
  async scroll(count: number): Promise<number[]> {
    const prefab = await (await bundles.load('gameResource')).load<Prefab>('prefabs/demo/DemoList');
    const screen = (UIManager.getInstance() as UIManager).node.add(instantiate(prefab));
    if (ui.gameScenePanel) ui.gameScenePanel.opacity = 0;
    const goods = screen.find('goods') as Node;
    const list = goods.get(List) as List;
    const items = ItemJson.jsonData;
    list.render = (cell, index) => {
      const { id, name } = items[index % items.length] as (typeof items)[number];
      (cell.child('lb_name')?.get(Label) as Label).text = name;
      (cell.child('lb_limit')?.get(Label) as Label).text = `每日限购:${index}`;
      cell.child('ItemIcon')?.get(ItemComponent)?.show({ id, num: index });
    };
    list.count = ROWS;
    const measured: number[] = [];
    frames.stop();
    for (let i = 0; i < count; i++) {
      await picture();
      const from = performance.now();
      goods.get(ScrollView)?.scrollTo({ y: FLING * i });
      director.tick(FRAME);
      measured.push(performance.now() - from);
    }
    frames.start();
    screen.destroy();
    return measured;
  },
};
