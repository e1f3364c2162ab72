import type { AppAction } from '@/state/types';

import { list } from './list';
import type { Readable } from './read';

type List = typeof list;
type Reads = { fetching: string; received: string; error: string };

/** The lists and records of a kind that the generic read can fetch: those whose answer a domain keeps. */
export type ListKind<Kind extends keyof List> = {
  [Name in keyof List[Kind]]: List[Kind][Name] extends { received: AppAction['type'] } ? Name : never;
}[keyof List[Kind]];

/** What an action carries in one of its fields. */
type FieldOf<Type, Field extends string, Action = AppAction> = Action extends { type: infer Types } & {
  [Name in Field]?: infer Value;
}
  ? Type extends Types
    ? Value
    : never
  : never;

/** What the received action of a read carries. */
export type AnswerTo<Kind extends keyof List, Name extends ListKind<Kind>> = List[Kind][Name] extends {
  received: infer Type;
}
  ? FieldOf<Type, 'data'>
  : never;

export type UpdatableKind = { [Kind in keyof List]: List[Kind] extends { all: unknown } ? Kind : never }[keyof List];

/** What can be patched in the records of a kind. */
export type PatchOf<Kind extends UpdatableKind> = List[Kind] extends { all: { updated: infer Type } }
  ? NonNullable<FieldOf<Type, 'value'>>
  : never;

export const readTypes = <Kind extends keyof List>(type: Kind, subtype: ListKind<Kind>): Reads =>
  list[type][subtype] as Reads;

const pageNames = /(Initial|More)$/;

export const isPage = (subtype: string): boolean => pageNames.test(subtype);

/** The part of the state that has records of a kind. */
export const kindOf = (kind: keyof List) => (kind === 'dish' ? 'dishes' : kind === 'user' ? 'users' : kind);

/** Names the list that a read fills; its first page and its later ones are the same list. */
export function listName(kind: keyof List, subtype: string, id = ''): Readable {
  const name = `${kindOf(kind)}.${subtype.replace(pageNames, '')}` as const;
  // The state keeps one of these, of whichever restaurant was asked for last.
  return name === 'reviews.restaurant' ? name : `${name}.${id}`;
}
