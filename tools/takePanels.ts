import type { PlayedPage } from './browser.ts';

/** Takes a picture of each of these panels, opened with what `src/dev/panelData.ts` has for it. */
export async function takePanels(
  game: PlayedPage,
  take: (name: string) => Promise<void>,
  panels: readonly string[],
): Promise<void> {
  for (const panel of panels) {
    await game.page.evaluate((name) => panelTour.open(name), panel);
    await game.wait(2.5);
    await take(panel);
    await game.page.evaluate(() => panelTour.closeAll());
    await game.wait(0.4);
  }
}
