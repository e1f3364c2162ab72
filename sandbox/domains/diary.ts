/*
 * Keeps members' diary entries: lists those of one month, adds new ones and changes the text of an
 * existing one. The day is stored as three plain numbers, so filtering by month needs no time
 * zone.
 */
import { type Body, bodyOf, numberIn, textIn } from '../frame/body';
import { numberOf } from '../frame/parameters';
import { found, Refusal } from '../frame/Refusal';
import { memberOf, ownerOf, type SandboxApp } from '../frame/viewer';
import type { DiaryEntry } from '../world/rows/giving';
import type { World } from '../world/World';

/** The date of an entry. It has to exist. */
function dayIn(body: Body): Pick<DiaryEntry, 'year' | 'month' | 'day'> {
  const [year = 0, month = 0, day = 0] = ['year', 'month', 'day'].map((field) => numberIn(body, field));
  // Date.UTC rolls impossible days over instead of failing: 30 February becomes 1 or 2 March, so
  // the month no longer matches. Month 13 turns into January and is caught in the same way.
  const date = new Date(Date.UTC(year, month - 1, day));
  if (date.getUTCMonth() !== month - 1 || date.getUTCDate() !== day) throw new Refusal(400, 'There is no such day');
  return { year, month, day };
}

/** Each member's private diary. The server allows several entries for one day. */
export function register(app: SandboxApp, { diaryEntries, newId }: World): void {
  app.get('/api/v2/diary-entries', (c) => {
    const { _id } = memberOf(c);
    const month = numberOf(c, 'month', 0);
    if (!Number.isInteger(month) || month < 1 || month > 12)
      throw new Refusal(400, 'The month is a number from 1 to 12');
    // The year is not part of the filter. Entries from the same month of different years come
    // together, each with its own year.
    const data = diaryEntries.filter((entry) => entry.user === _id && entry.month === month);
    return c.json({ data: data.map(({ _id: id, year, day, text }) => ({ id, year, month, day, text })) });
  });

  app.post('/api/v2/diary-entries', async (c) => {
    const { _id: user } = memberOf(c);
    const body = await bodyOf(c);
    if (Number.isNaN(Date.parse(textIn(body, 'date') ?? ''))) throw new Refusal(400, 'The date is missing');
    const { _id: id } = diaryEntries.add({ _id: newId(), user, ...dayIn(body), text: textIn(body, 'text') ?? null });
    return c.json({ data: { id } });
  });

  app.patch('/api/v2/diary-entries/:id', async (c) => {
    const entry = found(diaryEntries.get(c.req.param('id')), 'entry');
    ownerOf(c, entry.user);
    // A request without a text clears the entry's text to null. The day cannot be changed here.
    entry.text = textIn(await bodyOf(c), 'text') ?? null;
    return c.json({ data: { id: entry._id } });
  });
}
