import { chromium, type Page } from 'playwright-core';
import { findBrowser } from './browser.ts';
import { bundle } from './bundle.ts';

const ADDRESS = 'http://bench.test/';

/** Runs a standalone program in the browser, on an empty page with `#game`, and returns the result of `work`. */
export async function runPage<T>(program: URL, work: (page: Page) => Promise<T>): Promise<T> {
  const code = await bundle(program);
  const browser = await chromium.launch({
    executablePath: findBrowser(),
    args: ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--ignore-gpu-blocklist'],
  });
  try {
    // A small window, because software rendering is slow and only the script is measured.
    const page = await browser.newPage({ viewport: { width: 120, height: 260 }, deviceScaleFactor: 2 });
    const errors: string[] = [];
    page.on('pageerror', (error) => errors.push(String(error)));
    page.on('console', (message) => message.type() === 'error' && errors.push(message.text()));
    await page.route(`${ADDRESS}**`, (route) => {
      const isPage = route.request().url() === ADDRESS;
      const style = 'html,body,#game{margin:0;height:100%}';
      const body = `<!doctype html><style>${style}</style><div id="game"></div><script type="module" src="/code.js"></script>`;
      return route.fulfill(
        isPage ? { contentType: 'text/html', body } : { contentType: 'text/javascript', body: code },
      );
    });
    await page.goto(ADDRESS);
    const result = await work(page);
    if (errors.length > 0) throw new Error(errors.join('\n'));
    return result;
  } finally {
    await browser.close();
  }
}
