/*
 * Drives the app in a real browser through the fields where members and hashtags are tagged, and
 * checks what ends up in them. Each test opens a page through the shared `app`, types part of a
 * name, chooses a suggestion and reads the field's value or position. The first test goes on to
 * post its comment and looks at what the sandbox stored. The last one compares screenshots,
 * because the field draws its letters in two layers that have to coincide.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { journeys } from './support';

/**
 * Has to run at the top level, since it registers the hooks that start and stop the server and the
 * browser. `app.sandbox` can be read only inside a test, after those hooks have run.
 */
const app = journeys();

/** Opens the comment field of a post, as robin. */
async function openField(context = {}) {
  // Needs at least one approved dish review in the sandbox's data; without one, reading `_id`
  // below throws.
  const [review] = app.sandbox.world.reviews.filter(({ status, type }) => status === 'approved' && type === 'dish');
  // The screen takes its item as JSON in the query, so quotes and braces must be escaped:
  // `{"_id":"x"}` becomes `%7B%22_id%22%3A%22x%22%7D`.
  const path = `/open/Comments?type=review&item=${encodeURIComponent(JSON.stringify({ _id: review!._id }))}`;
  const stored = app.asMember('robin');
  const page = await app.visit({ path, stored, context });
  const field = page.getByTestId('taggable-comment-input');
  await field.click();
  return { page, field };
}

/**
 * Looks only inside the suggestions, so the same name elsewhere on the page is not pressed. The
 * click itself waits until the suggestion appears.
 */
const pick = (page: Page, name: string) => page.getByTestId('suggestions').getByText(name, { exact: true }).click();

test('a comment keeps its text and mentions when parts are pasted, undone and composed', async () => {
  const { page, field } = await openField({ permissions: ['clipboard-read', 'clipboard-write'] });
  const { keyboard } = page;
  await keyboard.type('Lunch with @basti');
  await pick(page, 'bastien');
  await page.evaluate(() => navigator.clipboard.writeText('was great! 🥑 #vega'));
  await keyboard.press('Control+v');
  await pick(page, 'veganuary');
  const expected = 'Lunch with @bastien was great! 🥑 #veganuary ';
  assert.equal(await field.inputValue(), expected);

  // A single undo has to restore the whole text. That the mentions came back with it shows only
  // later, in the annotated text of the posted comment.
  await keyboard.press('Control+a');
  await keyboard.press('Backspace');
  assert.equal(await field.inputValue(), '');
  await keyboard.press('Control+z');
  assert.equal(await field.inputValue(), expected);

  // Composes a word in front of a mention, as an input method (IME) for Japanese does.
  await keyboard.press('Control+Home');
  // Playwright's keyboard has no calls for composing, so this speaks to Chromium directly.
  const device = await page.context().newCDPSession(page);
  // Each composition replaces the one before, so the field holds `きょう` plus the old text at the
  // third step, not all three pieces in a row. The selection puts the caret at the end of the
  // composed text.
  for (const text of ['ｋ', 'きょ', 'きょう', '今日']) {
    await device.send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length });
    assert.equal(await field.inputValue(), text + expected);
  }
  // Commits the composition: `今日` takes the place of the composed word and does not appear twice.
  await device.send('Input.insertText', { text: '今日' });
  await keyboard.type(': ');

  await page.getByTestId('taggable-create-comment').click();
  // The field empties once the comment is sent, so the sandbox is read only after this.
  await page.waitForFunction(() => document.querySelector('textarea')?.value === '');
  const { hashtags, comments, people } = app.sandbox.world;
  const comment = comments.find(({ text }) => text.startsWith('今日'));
  const [member, tag] = [people.named('bastien')._id, hashtags.named('veganuary')._id];
  // Both sides are trimmed, so the space that the last suggestion leaves at the end does not
  // matter.
  assert.equal(comment?.text.trim(), `今日: ${expected}`.trim());
  assert.equal(
    comment?.annotatedText?.trim(),
    `今日: Lunch with @[bastien](user-${member}) was great! 🥑 #[veganuary](hashtag-${tag})`,
  );
  // The entities are expected in the order in which they stand in the text.
  assert.deepEqual(
    comment?.taggedEntities?.map(({ name }) => name),
    ['bastien', 'veganuary'],
  );
});

test('a member can be mentioned above the keyboard of a small phone, and text added before the mention', async () => {
  // This viewport replaces the usual one of the phone, while touch and locale stay. Its 324 pixels
  // are about what a keyboard leaves free.
  const page = await app.visitAsRobin({
    path: '/open/GeneralPostFormModal',
    context: { viewport: { width: 320, height: 324 } },
  });
  const field = page.getByTestId('taggable-text-input');
  await field.click();
  await page.keyboard.type('@kenj');
  await pick(page, 'kenji');
  // Text typed here moves the mention to the right, from position 0 to 7.
  await page.keyboard.press('Control+Home');
  await page.keyboard.type('Thanks ');
  await page.getByText('What do you want to share?').first().waitFor();
  assert.equal(await field.inputValue(), 'Thanks @kenji ');
});

test('a listing’s description suggests hashtags and members until its writer presses another field, which takes effect', async () => {
  const page = await app.visitAsRobin({
    path: '/open/SalesPostFormModal',
    context: { viewport: { width: 320, height: 324 } },
  });
  const field = page.getByTestId('description-input');
  await field.click();
  await page.keyboard.type('Hardly worn.\n#prelo');
  await page.getByRole('button', { name: 'preloved' }).click();
  await page.keyboard.type('Ask @priy');
  await page.getByRole('button', { name: 'priya' }).waitFor();
  const { y, height } = (await field.boundingBox())!;
  assert.ok(y > 0 && y + height < 324, 'The field is out of view');
  assert.equal(await field.inputValue(), 'Hardly worn.\n#preloved Ask @priy');

  // The suggestions are still open at this press, which must tick the box and not merely close
  // them.
  const fashion = page.getByRole('checkbox', { name: 'Fashion' });
  await fashion.scrollIntoViewIfNeeded();
  await fashion.click();
  // `isChecked` and `count` below read the page at once, so this wait has to come first.
  await page.getByText('Create marketplace listing').waitFor();
  assert.equal(await fashion.isChecked(), true);
  assert.equal(await page.getByText('Tag a member').count(), 0);
});

test('the send button stays in place on a small phone while somebody is mentioned in a long comment', async () => {
  const { page } = await openField({ viewport: { width: 320, height: 295 } });
  const boundsOfButton = () => page.getByTestId('taggable-create-comment').boundingBox();
  const before = await boundsOfButton();
  await page.keyboard.type(`${'Thank you all. '.repeat(12)}@kenj`);
  await page.getByTestId('suggestions').getByText('kenji').waitFor();
  assert.deepEqual(await boundsOfButton(), before);
});

/** Counts the dark pixels that only one of two pictures has, and those of the first one. */
const compare = (page: Page, pictures: Buffer[]) =>
  page.evaluate(
    async (sources) => {
      const dots: Uint8ClampedArray[] = [];
      // Runs one picture after the other, so that the results keep the order of the sources.
      // Without waiting for `decode`, the canvas could be drawn before there is a picture.
      for (const source of sources) {
        const image = new Image();
        image.src = `data:image/png;base64,${source}`;
        await image.decode();
        const { width, height } = image;
        const paper = new OffscreenCanvas(width, height).getContext('2d')!;
        paper.drawImage(image, 0, 0);
        dots.push(paper.getImageData(0, 0, width, height).data);
      }
      // Every fourth byte is a pixel's red value, which is enough for dark grey on a light ground.
      // A letter's 33 against a background of 255 differs by 222 and counts as strange; 33 against
      // 60 at a softened edge does not.
      const [one, other] = dots as [Uint8ClampedArray, Uint8ClampedArray];
      return {
        ink: one.filter((shade, index) => index % 4 === 0 && shade < 128).length,
        strange: one.filter((shade, index) => index % 4 === 0 && Math.abs(shade - other[index]!) > 64).length,
      };
    },
    pictures.map((picture) => picture.toString('base64')),
  );

/**
 * The texts mix scripts, wide punctuation, a long address and both writing directions, which all
 * affect where lines break. The spaces or line break at an end land inside the text when it is
 * repeated.
 */
const longTexts = {
  English:
    'A (really) long comment about place-by-the-river: https://example.com/a/very/long/address?that=does&not=fit   ',
  Japanese: '今日は「豆腐カレー」を食べました。とてもおいしかったです！ランチ（税込1,200円）はサラダ付き、駅から５分。',
  Chinese: '今天一起去吃素食火鍋，湯頭非常濃郁，「豆皮」和菇類都很新鮮。價格：NT$350／人；下次還會再來！',
  Arabic: 'تناولنا غداء نباتيا رائعا اليوم، and some English, 123.\n',
};

test('the coloured letters lie exactly over those of the field, even when scrolled and enlarged', async () => {
  const { page, field } = await openField();
  const box = page.locator('.coloured-input');
  const look = (rules: string) => page.addStyleTag({ content: rules });
  // Gives the coloured letters the same grey that the field's own get below, so that only their
  // position can differ. The caret would show up as a difference, too.
  await look(
    '.coloured-input span { color: #212121 !important } .coloured-input textarea { caret-color: transparent }',
  );
  for (const [language, text] of Object.entries(longTexts)) {
    for (const size of [14, 21]) {
      // These styles pile up, and the latest wins among equals. So 14 pixels apply again for the
      // next language, after 21.
      await look(
        `.coloured-input [dir=auto] { font-size: ${size}px !important; line-height: ${size + 6}px !important }`,
      );
      await field.fill('');
      await page.keyboard.insertText(text.repeat(6));
      // The caret at the end should have scrolled the box; otherwise the comparison would say
      // nothing about scrolled text.
      assert.ok(await box.evaluate(({ scrollTop }) => scrollTop > 0), `${language} does not scroll`);
      const coloured = await box.screenshot();
      // Shows the field's own letters and hides the coloured layer. It must be removed after the
      // second picture, or the next round would compare the field with itself.
      const swap = await look(`
        .coloured-input textarea { -webkit-text-fill-color: #212121 !important }
        .coloured-input [aria-hidden] { visibility: hidden }`);
      const { ink, strange } = await compare(page, [coloured, await box.screenshot()]);
      await swap.evaluate((rules) => (rules as HTMLElement).remove());
      // The minimum of ink keeps two empty pictures from passing. With 8,000 dark dots, up to 79
      // may differ.
      assert.ok(ink > 500 && strange < ink / 100, `${language} at ${size}: ${strange} of ${ink} dots`);
    }
  }
});
