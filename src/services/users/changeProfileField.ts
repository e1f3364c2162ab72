/*
 * Supplies `lastChoice` with a way to read the field back from the server, and passes a fulfilled
 * change on to `noteAcceptedChange` as a pair of old and new value.
 */
import type { ViewerRecord } from '@/state/records/user';
import type { AppThunk } from '@/state/types';
import { selectUser } from '@/state/users/selectors';

import { noteAcceptedChange } from '../acceptedChanges';
import { type Choice, lastChoice, type Outcome } from '../lastWish';
import { readAccount } from './readAccount';

interface FieldChoice<Value> extends Omit<Choice<Value>, 'look'> {
  _id: string;
  field: keyof ViewerRecord;
}

/** Changes one field of the member's own record. */
export const changeProfileField =
  <Value>({ _id, field, ...choice }: FieldChoice<Value>): AppThunk<Promise<Outcome<Value>>> =>
  async (dispatch, getState) => {
    // Taken before `lastChoice` runs, since the caller's `show` may write the new value into this
    // same record.
    const before = selectUser(getState(), _id)[field];
    const look = async () => {
      const member = await dispatch(readAccount(_id));
      // An account without the field gives '', so undefined is left to mean that the account could
      // not be read.
      return member && ((member[field] ?? '') as Value);
    };
    const outcome = await dispatch(lastChoice({ ...choice, look }));
    if (outcome.isFulfilled) noteAcceptedChange(_id, { [field]: before }, { [field]: outcome.finalValue });
    return outcome;
  };
