/*
 * Puts a changed copy of the game into the browser's own database, reloads the page and checks
 * that the copy runs. The script and one scene file are changed separately, so each is proved by
 * its own sign.
 */
import { readFileSync } from 'node:fs';
import { afterAll, expect, test } from 'vitest';
import { openGame } from '../../tools/browser.ts';
import { buildPage } from '../../tools/buildPage.ts';

const game = await openGame();
afterAll(() => game.close());

test('a downloaded version runs in place of the shipped one, script and assets', async () => {
  await game.until('btn_login');
  const folder = await buildPage('developer');
  const page = readFileSync(`${folder}/index.html`, 'utf8');
  // The script's file name is taken from the page, so the stored script sits exactly where that
  // page asks for it.
  const name = /src="\/(code\/[^"]+)"/.exec(page)?.[1] ?? '';
  const downloaded = {
    'index.html': page,
    [name]: `globalThis.isNewer = true;\n${readFileSync(`${folder}/${name}`, 'utf8')}`,
    'assets/launchBound/scenes.json': readFileSync('build/assets/launchBound/scenes.json', 'utf8').replaceAll(
      '勇者弹幕',
      '新勇者弹幕',
    ),
  };
  await game.page.evaluate(async (files) => {
    const database = await new Promise<IDBDatabase>((done) => {
      const request = indexedDB.open('downloads');
      request.onupgradeneeded = () => request.result.createObjectStore('files');
      request.onsuccess = () => done(request.result);
    });
    const writing = database.transaction('files', 'readwrite');
    const store = writing.objectStore('files');
    // The prefix `new/` matches the search path that is set below.
    for (const [path, text] of Object.entries(files)) store.put(new TextEncoder().encode(text), `new/${path}`);
    // The data is committed only at `oncomplete`; an earlier reload could lose it.
    await new Promise((done) => {
      writing.oncomplete = done;
    });
    database.close();
    localStorage.setItem('HotUpdateSearchPaths', '["new"]');
  }, downloaded);

  await game.page.reload();
  await game.started();
  await game.until(() => globalThis.game.find('Scene_First')?.text.includes('新勇者弹幕'));
  expect(await game.page.evaluate(() => 'isNewer' in globalThis)).toBe(true);
});
