/*
 * Checks how `listedActivities` splits the list at the last visit and drops repetitions in each
 * part. The lists are written newest first, as the function expects, and the results are compared
 * by their ids, in which a higher number means a later action.
 */
import type { ActivityNotificationRecord } from '@/state/records/activity';

import { listedActivities } from './listedActivities';

let minutes = 60;

/** Each new activity is a minute older than the one before. */
function activity(_id: string, type: string, about: object = {}) {
  // The first activity after a reset is from 10:59, the second from 10:58, and so on.
  minutes -= 1;
  const createdAt = `2024-05-01T10:${String(minutes).padStart(2, '0')}:00.000Z`;
  return { _id, type, createdAt, sender: { _id: 'ada' }, ...about } as ActivityNotificationRecord;
}

beforeEach(() => {
  // Without this, the times in a test would depend on the tests that ran before it.
  minutes = 60;
});

const idsOf = (list: ActivityNotificationRecord[]) => list.map(({ _id }) => _id).join(' ');

const review = { _id: 'r' };

test('repeated actions of a member are listed once before and once after the last visit', () => {
  const list = [
    activity('clap3', 'likeReviewSuccess', { review }),
    activity('follow2', 'followSuccess'),
    activity('clap2', 'likeReviewSuccess', { review }),
    activity('bobs', 'likeReviewSuccess', { review, sender: { _id: 'bob' } }),
    activity('other', 'likeReviewSuccess', { review: { _id: 's' } }),
    activity('comment2', 'commentReviewSuccess', { review }),
    activity('comment1', 'commentReviewSuccess', { review }),
    activity('clap1', 'likeReviewSuccess', { review }),
    activity('follow1', 'followSuccess'),
  ];
  // The visit at 10:53 puts clap1 (10:52) and follow1 (10:51) into the older part, where nothing
  // repeats them. In the newer part, clap2 repeats clap3 and goes. Bob's like has another sender
  // and 'other' another review, and comments are not repeatable, so these all stay.
  expect(idsOf(listedActivities(list, '2024-05-01T10:53:00.000Z'))).toBe(
    'clap3 follow2 bobs other comment2 comment1 clap1 follow1',
  );
  // Now everything is older than the visit and forms one part, so clap1 and follow1 are dropped as
  // repetitions as well.
  expect(idsOf(listedActivities(list, '2024-05-01T12:00:00.000Z'))).toBe('clap3 follow2 bobs other comment2 comment1');
});

test('all notifications are listed when there was no last visit', () => {
  const list = [activity('b', 'followSuccess'), activity('a', 'newReviewTag')];
  expect(listedActivities(list, undefined)).toEqual(list);
});

test('notifications about deleted records are not merged as repetitions', () => {
  const list = [
    activity('clap2', 'likeReviewSuccess', { review: null }),
    activity('clap1', 'likeReviewSuccess', { review: null }),
    activity('unknown', 'followCollectionSuccess', { collectionID: null }),
    activity('nobody', 'followSuccess', { sender: null }),
  ];
  // Both claps lack the review's id and cannot be compared, so they stay, as does the follow
  // without a sender. Only the follow of a deleted list is hidden.
  expect(idsOf(listedActivities(list))).toBe('clap2 clap1 nobody');
});
