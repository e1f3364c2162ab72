import { services } from '@/services/services';
import { isMemberToken } from '@/state/isMemberToken';
import type { ViewerRecord } from '@/state/records/user';
import type { AppThunk } from '@/state/types';
import { selectViewer } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { categories, events, options } from '@/tracking/vocabulary';

export type EditedField = Extract<
  keyof ViewerRecord,
  'name' | 'website' | 'description' | 'identity' | 'homeCountryCode' | 'receivesEmails'
>;

/** Saves one field of the viewer's profile, and returns whether the server has accepted it. */
export const saveProfileField =
  <Field extends EditedField>(field: Field, value: ViewerRecord[Field]): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { _id, [field]: original } = selectViewer(getState());
    if (!_id || !isMemberToken(getState().token)) {
      // Only opens the log-in.
      dispatch(services.shared.ifLoggedIn(false, () => {}));
      return false;
    }
    return dispatch(services.users.update({ _id, value: { [field]: value }, original }));
  };

/** Tells analytics that the member has sent a change; `screen` is the analytics name of the screen. */
export function trackSubmission(screen: string, data: Record<string, unknown>): void {
  const event = events.action.buttonPressed({ type: options.types.profile, event: options.actions.submit });
  void sendEvent({ event: [screen, categories.action, event].join('_'), data });
}
