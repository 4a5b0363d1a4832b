/*
 * Builds a running main scene for tests from the built game files and prefabs held in memory.
 * `open` redirects the engine's file reads, error reports and clock to the stage, then starts the
 * scene and the UI. After that, `run` moves clock and director forward together, and `close`
 * resets the shared engine state. Since that state is global, one stage should be open at a time.
 */
import { readFile } from 'node:fs/promises';
import {
  bundles,
  clock,
  director,
  files,
  ManualTime,
  Node,
  screen,
  setReporter,
  timers,
  tweens,
  Widget,
} from '#engine';
import { packIndex } from '#engine/assets/indexFile';
import type { PanelAddress } from '#shell/PanelName';
import { getConf } from '#shell/tables/store';
import { LoaderManager } from './assets/LoaderManager.ts';
import { ui } from './panels/ui.ts';

/** A node of a prefab as the compiler writes it. */
export interface TestNode {
  name: string;
  components?: { type: string; settings?: Record<string, unknown> }[];
  children?: TestNode[];
  [field: string]: unknown;
}

const WHOLE = { top: 0, bottom: 0, left: 0, right: 0 };
const shipped = new URL('../../build/', import.meta.url);

/**
 * For tests: an empty main scene with the game's tables and prefabs, plus the given prefabs, which can be opened by
 * name.
 */
export class TestStage {
  readonly scene = new Node('Scene');
  readonly errors: string[] = [];
  readonly time = new ManualTime(Date.UTC(2026, 0, 5, 4));

  async open(prefabs: readonly TestNode[] = []): Promise<this> {
    const assets = Object.fromEntries(
      prefabs.map(({ name }) => [`prefabs/${name}`, { kind: 'prefab' as const, pack: 'all.json' }]),
    );
    // Stands in for a bundle named test, with all given prefabs in one pack; other addresses fall
    // through to the build folder.
    const disk: Record<string, unknown> = {
      'assets/test/index.json': packIndex({ name: 'test', assets }),
      'assets/test/all.json': Object.fromEntries(prefabs.map((one) => [`prefabs/${one.name}`, one])),
    };
    files.source = {
      read: async (address) => {
        const own = disk[address];
        return own ? new TextEncoder().encode(JSON.stringify(own)) : readFile(new URL(address, shipped));
      },
    };
    setReporter((where, error) => this.errors.push(`${where}: ${error instanceof Error ? error.message : error}`));
    clock.source = this.time;
    // A bundle is loaded only once, so the previous stage's one has to go before new prefabs can
    // be seen.
    bundles.remove('test');
    // The tables outlive a stage, so only the first one loads them. This must come after the file
    // source is set.
    if (!getConf('prefabJson')) await LoaderManager.getInstance().loadConf();
    const names = getConf<Record<string, string>>('prefabJson') as Record<string, string>;
    // Writes into the shared config itself, which is how lookups by name find the test prefabs.
    for (const { name } of prefabs) names[name] = testPanel(name);
    ui.clear();
    director.run(this.scene);
    const root = this.scene.add(new Node('UIRoot').setSize(screen.size.width, screen.size.height));
    root.addComponent(Widget, WHOLE);
    ui.init(root);
    await ui.loadAsync(ui.loadingUrl);
    return this;
  }

  /** Waits for pending promises and file reads. */
  async settle(): Promise<void> {
    // Each round lets the event loop turn once; a chain of loads that needs more than eight turns
    // is still pending afterwards.
    for (let i = 0; i < 8; i++) await new Promise(setImmediate);
  }

  async run(seconds: number): Promise<void> {
    await this.settle();
    // The tolerance absorbs rounding, so one second gives 60 frames; a larger remainder costs a
    // whole frame.
    for (let left = seconds; left > 0.001; left -= 1 / 60) {
      // The clock takes milliseconds and the director seconds. The clock moves first, so code run
      // by the tick sees the new time.
      this.time.advance(1000 / 60);
      director.tick(1 / 60);
      await Promise.resolve();
    }
    await this.settle();
  }

  close(): void {
    director.run(null);
    ui.clear();
    timers.clear();
    tweens.clear();
    clock.reset();
    setReporter(null);
  }
}

/** Address of a prefab that was given to `TestStage.open`. */
export const testPanel = (name: string): PanelAddress => `test$prefabs/${name}`;
