import type { AppAction } from '@/state/types';

import { actionTypes } from './actionTypes';
import type { Readable } from './read';

type Table = typeof actionTypes;
type Reads = { fetching: string; received: string; error: string };

/** The lists and records of a kind that the generic read can fetch: those with a `received` action. */
export type ListKind<Kind extends keyof Table> = {
  [Name in keyof Table[Kind]]: Table[Kind][Name] extends { received: AppAction['type'] } ? Name : never;
}[keyof Table[Kind]];

/** The type of one field of an action. */
type FieldOf<Type, Field extends string, Action = AppAction> = Action extends { type: infer Types } & {
  [Name in Field]?: infer Value;
}
  ? Type extends Types
    ? Value
    : never
  : never;

/** The type of `data` in the received action of a read. */
export type AnswerTo<Kind extends keyof Table, Name extends ListKind<Kind>> = Table[Kind][Name] extends {
  received: infer Type;
}
  ? FieldOf<Type, 'data'>
  : never;

export type UpdatableKind = { [Kind in keyof Table]: Table[Kind] extends { all: unknown } ? Kind : never }[keyof Table];

/** What can be patched in the records of a kind. */
export type PatchOf<Kind extends UpdatableKind> = Table[Kind] extends { all: { updated: infer Type } }
  ? NonNullable<FieldOf<Type, 'value'>>
  : never;

export const actionTypesOf = <Kind extends keyof Table>(type: Kind, subtype: ListKind<Kind>): Reads =>
  actionTypes[type][subtype] as Reads;

/** Lists that are fetched page by page have two reads: one for the first page, one for the others. */
const pageNames = /(Initial|More)$/;

export const isPage = (subtype: string): boolean => pageNames.test(subtype);

/** The part of the state that has records of a kind. */
export const kindOf = (kind: keyof Table) => (kind === 'dish' ? 'dishes' : kind === 'user' ? 'users' : kind);

/** Names the list that a read fills; its first page and its later ones are the same list. */
export function listName(kind: keyof Table, subtype: string, id = ''): Readable {
  const name = `${kindOf(kind)}.${subtype.replace(pageNames, '')}` as const;
  // The state keeps only one list of this kind, for the latest restaurant.
  return name === 'reviews.restaurant' ? name : `${name}.${id}`;
}
