import type { UserEntry } from '@/state/users/all';

/** The member of a page; everything but their id may be missing. */
export type ShownMember = UserEntry & { _id: string };
