import { pathToFileURL } from 'node:url';

import { chromium } from 'playwright-core';

import { findBrowser } from '../../browser.mjs';

/** Starts Chromium, which measures and draws the pages made of phones' screens. */
export async function openBrowser() {
  const executablePath = findBrowser();
  if (!executablePath)
    throw new Error('No Chromium found. Install one (Debian: apt-get install chromium) or name it in CHROMIUM.');
  // The pages load pictures and fonts from other local files.
  const browser = await chromium.launch({ executablePath, args: ['--allow-file-access-from-files'] });
  return {
    /** The sizes that the browser gives to the views of a `flowPage`, by their tags. */
    async measure(
      file: string,
      size: { width: number; height: number },
    ): Promise<Map<number, { width: number; height: number }>> {
      const page = await browser.newPage({ viewport: { width: size.width, height: size.height } });
      await page.goto(pathToFileURL(file).href, { waitUntil: 'load' });
      const found = await page.evaluate(async () => {
        await document.fonts.ready;
        return [...document.querySelectorAll<HTMLElement>('[data-tag]')].map((view) => {
          const { width, height } = view.getBoundingClientRect();
          return [Number(view.dataset.tag), { width, height }] as const;
        });
      });
      await page.close();
      return new Map(found);
    },
    /** Saves a screenshot of a drawn screen beside its page. */
    async draw(file: string, size: { width: number; height: number }): Promise<string> {
      const page = await browser.newPage({ viewport: { width: size.width, height: size.height } });
      await page.goto(pathToFileURL(file).href, { waitUntil: 'load' });
      const path = file.replace(/\.html$/, '.png');
      await page.screenshot({ path });
      await page.close();
      return path;
    },
    close: () => browser.close(),
  };
}
