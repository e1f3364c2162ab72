import { pathToFileURL } from 'node:url';

import { chromium } from 'playwright-core';

import { findBrowser } from '../../browser.mjs';

/** Chromium, as the hand that draws what phones show. */
export async function openDrawer() {
  const executablePath = findBrowser();
  if (!executablePath)
    throw new Error('No Chromium found. Install one (Debian: apt-get install chromium) or name it in CHROMIUM.');
  // Pictures and fonts lie in files of their own.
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
    /** Makes a picture of a drawn screen, beside it. */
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
