import { Overtaken } from '@/api/newest';
import type { AppAction, AppThunk, FetchResult } from '@/state/types';

import { actionTypes } from './actionTypes';
import {
  type AnswerTo,
  isPage,
  kindOf,
  type ListKind,
  listName,
  type PatchOf,
  actionTypesOf,
  type UpdatableKind,
} from './listKinds';
import { getAnswer, getList, getRecord, read } from './read';

interface Read<Kind extends keyof typeof actionTypes, Name extends ListKind<Kind>> {
  type: Kind;
  subtype: Name;
  /** A complete address, built from the configuration's `api` roots; or a function that builds it and may throw. */
  path: string | (() => string);
  _id?: string;
}

/** Undefined if the path needs an id that cannot be part of one, such as "..". No record has such an id. */
function addressOf(path: string | (() => string)): string | undefined {
  try {
    return typeof path === 'string' ? path : path();
  } catch {
    return undefined;
  }
}

/**
 * The generic read: sends one GET request, and dispatches the three actions that `actionTypes` has for it. Never
 * rejects. If one record is read several times at once, every caller gets an answer. For a list, only the newest
 * question counts.
 */
export const fetchData =
  <Kind extends keyof typeof actionTypes, Name extends ListKind<Kind>>({
    path,
    type,
    subtype,
    _id,
  }: Read<Kind, Name>): AppThunk<Promise<FetchResult<AnswerTo<Kind, Name>>>> =>
  async (dispatch) => {
    const types = actionTypesOf(type, subtype);
    // The compiler cannot tell which data belongs to which action of the table, hence the cast.
    const announce = (action: { type: string; data?: unknown }) => dispatch({ ...action, _id } as AppAction);
    const address = addressOf(path);
    const isOneRecord = subtype === 'single' || type === 'user';
    const get = isOneRecord ? getRecord : isPage(String(subtype)) ? getList : getAnswer;

    announce({ type: types.fetching });
    const [error, data] = await dispatch(
      read({
        of: isOneRecord ? kindOf(type) : listName(type, String(subtype), _id),
        id: isOneRecord ? _id : undefined,
        question: isOneRecord ? undefined : address,
        ask: async () => {
          if (!address) throw new Error('There is no such address');
          return get(address);
        },
        show: (answer) => announce({ type: types.received, data: answer }),
      }),
    );
    if (!data && !(error instanceof Overtaken)) announce({ type: types.error });
    return [error, data] as FetchResult<AnswerTo<Kind, Name>>;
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
    dispatch({ type: actionTypes[type].all.updated, _id, value } as AppAction);
  };
