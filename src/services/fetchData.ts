import { isRecord } from '@/api/answers';
import { http } from '@/api/http';
import { askForList, type Outcome } from '@/api/newest';
import type { AppAction, AppThunk, FetchResult } from '@/state/types';

import { getList } from './fetchList';
import { keepChanges } from './keepChanges';
import { watchWishes } from './lastWish';
import { list } from './list';
import {
  type AnswerTo,
  isPage,
  type ListKind,
  listName,
  type PatchOf,
  readTypes,
  type UpdatableKind,
} from './listKinds';

interface Read<Kind extends keyof typeof list, Name extends ListKind<Kind>> {
  type: Kind;
  subtype: Name;
  /** A complete address, built from the configuration's `api` roots; or what builds it, when that can fail. */
  path: string | (() => string);
  _id?: string;
}

/** No record has an id or a name that fits into no path. */
function addressOf(path: string | (() => string)): string | undefined {
  try {
    return typeof path === 'string' ? path : path();
  } catch {
    return undefined;
  }
}

class Refusal extends Error {
  constructor(readonly reason: unknown) {
    super('The server refused');
  }
}

interface Refused {
  err?: unknown;
}

/** The list has its answer from a later request. */
export class Overtaken extends Error {}

async function read(address: string | undefined, isPage = false) {
  if (!address) throw new Error('There is no such address');
  const data = isPage ? await getList<Refused>(address) : (await http.get<Refused>(address)).data;
  if (!data || data.err) throw new Refusal(data?.err);
  if (!isRecord(data)) throw new Error('The answer is no record');
  return data;
}

/** One record may be asked for by several who all wait for their answer. */
const readRecord = (address: string | undefined): Promise<Outcome<unknown>> =>
  read(address).then(
    (answer) => ({ answer }),
    (error) => ({ error }),
  );

/** The generic read: one GET, announced by the three actions that `list` names. It never rejects. */
export const fetchData =
  <Kind extends keyof typeof list, Name extends ListKind<Kind>>({
    path,
    type,
    subtype,
    _id,
  }: Read<Kind, Name>): AppThunk<Promise<FetchResult<AnswerTo<Kind, Name>>>> =>
  async (dispatch, getState) => {
    const types = readTypes(type, subtype);
    // The compiler cannot follow the table; what comes with each of its actions is the same.
    const announce = (action: { type: string; data?: unknown }) => dispatch({ ...action, _id } as AppAction);
    const address = addressOf(path);
    const isOneRecord = subtype === 'single' || type === 'user';

    announce({ type: types.fetching });
    const asked = getState();
    const showWishes = watchWishes();
    const outcome = isOneRecord
      ? await readRecord(address)
      : await askForList(listName(type, String(subtype), _id), address ?? '', () =>
          read(address, isPage(String(subtype))),
        );
    if (!outcome) return [new Overtaken('Another request took the place of this one'), null];
    try {
      if ('error' in outcome) throw outcome.error;
      const data = keepChanges(type, asked, getState(), outcome.answer);
      announce({ type: types.received, data });
      showWishes();
      return [null, data as AnswerTo<Kind, Name>];
    } catch (error) {
      // Also when the state can make nothing of the answer.
      announce({ type: types.error });
      return [error instanceof Refusal ? error.reason : error, null];
    }
  };

interface Patch<Kind extends UpdatableKind> {
  type: Kind;
  _id: string;
  value: PatchOf<Kind> | null;
}

/** Patches one record that the store already holds. */
export const updateField =
  <Kind extends UpdatableKind>({ type, _id, value }: Patch<Kind>): AppThunk =>
  (dispatch) => {
    dispatch({ type: list[type].all.updated, _id, value } as AppAction);
  };
