import { setDefaultAuthorization } from '@/api/http';
import { pathSegment } from '@/api/query';
import { makeRetryPlan } from '@/api/retryPlan';
import { currentSession } from '@/api/session/session';
import { config } from '@/app/config';
import { getItem, readItem, readStored, setItem } from '@/app/storage';
import { storedSession } from '@/app/storedSession';
import { crashReports } from '@/platform/crashReports';
import { device } from '@/platform/device';
import { marketing } from '@/platform/marketing';
import { HANDLE_TOKEN, UPDATE_CURRENCY } from '@/state/app/actionTypes';
import { getCurrencyCode } from '@/state/exchangeRate/money';
import type { ViewerRecord } from '@/state/records/user';
import { CHANGE_FEED_CATEGORY } from '@/state/reviews/actionTypes';
import { batchSetStripeSellerId } from '@/state/stripe/stripeSlice';
import { batchSetIsOnboarded } from '@/state/stripeOnboarding/stripeOnboardingSlice';
import type { AppAction, AppThunk } from '@/state/types';
import { ERROR_FETCHING_VIEWER, RECEIVED_VIEWER, UPDATED_USERS, UPDATED_VIEWER } from '@/state/users/actionTypes';
import { trackUserProperties } from '@/tracking/analytics';
import { selectUser, selectViewerId } from '@/state/users/selectors';
import { storeFeedFlag } from '@/tracking/featureFlags';
import { setUser } from '@/tracking/monitoring';
import { quietly } from '@/tracking/quietly';
import { initializeUserId } from '@/tracking/signals';

import { loadOwnCollections } from '../collections/loadOwnCollections';
import { fetchData } from '../fetchData';
import { fetchNotifications } from '../notifications';
import { resumeUnsent } from '../resumeUnsent';
import { fetchTokenOwner } from '../session/fetchTokenOwner';
import { startSession } from '../session/memberSession';
import { bringProfileUpToDate, type PhoneLanguages } from './profileRefresh';

interface ViewerRequest extends PhoneLanguages {
  username: string;
  token: string;
  /** How long the last retry had waited, in ms. The next one waits twice as long. */
  retryTimeout?: number;
}

/** How long the first retry waits, in ms. Each further one waits twice as long as the one before. */
const FIRST_RETRY_MS = 5000;

export const userInitialized = (): AppAction => ({ type: 'users/initialized' });
export const handleToken = (token: string | null): AppAction => ({ type: HANDLE_TOKEN, token });

/** What the start of the app calls. Log-ins call `fetchViewer` itself. */
export const initializeUser = (request: ViewerRequest): AppThunk<Promise<void>> => fetchViewer(request);

/** The member's record is stored as `[error, viewer]`. Anything else that is stored there must not break the start. */
const storedViewer = (): ViewerRecord | undefined =>
  Object.values(readStored<Partial<ViewerRecord[]>>('viewer') ?? []).find((viewer) => viewer?._id);

/** Sets the member's currency, and what is known of their seller accounts. */
const setCurrencyAndSellerAccounts =
  ({ homeCountryCode, stripe = {} }: ViewerRecord): AppThunk =>
  (dispatch) => {
    const currencyCode = readItem('currencyCode') || getCurrencyCode(homeCountryCode);
    dispatch({ type: UPDATE_CURRENCY, currencyCode });
    dispatch(batchSetIsOnboarded(stripe));
    dispatch(batchSetStripeSellerId(stripe));
  };

/** How long, in ms, the app waits for the member's record before it shows the stored one. */
const STORED_RECORD_DELAY_MS = 2500;

/** Shows the stored record after a while without an answer. The returned function cancels that. */
const showStoredLater =
  (known: ViewerRecord): AppThunk<() => void> =>
  (dispatch, getState) => {
    const session = currentSession();
    // The record goes into the table of users now, before the request is sent. Any later, it would count as a change
    // made during the request, and so replace the answer, which is newer.
    if (!selectUser(getState(), known._id)._id) dispatch({ type: UPDATED_USERS, _id: known._id, value: known });
    const timer = setTimeout(() => {
      if (session.isOver || selectViewerId(getState())) return;
      dispatch({ type: RECEIVED_VIEWER, data: known, _id: known._id });
      dispatch(userInitialized());
      dispatch(setCurrencyAndSellerAccounts(known));
    }, STORED_RECORD_DELAY_MS);
    return () => clearTimeout(timer);
  };

/** Loads the member: from the server, or as last known while the server is out of reach. */
export const fetchViewer =
  (request: ViewerRequest): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const session = currentSession();
    dispatch(handleToken(request.token));
    const known = storedViewer();
    const cancelShowStored = known && dispatch(showStoredLater(known));
    await storeFeedFlag(selectViewerId(getState()));
    if (session.isOver) return;

    // By id, if it is known: the name may have changed on another phone, and be somebody else's by now.
    const path = `${config.api.users}minimal/${pathSegment(known?._id ?? request.username)}?platform=${device.os}`;
    const answer = await dispatch(fetchData({ path, type: 'user', subtype: 'viewer' }));
    cancelShowStored?.();
    const fetched = answer[1]?._id ? answer[1] : null;
    const viewer = fetched ?? known;
    if (session.isOver) return;

    if (fetched) {
      void setItem('username', fetched.username);
      void setItem('viewer', answer);
      void setItem('viewerId', fetched._id);
    } else {
      // An answer without a member is a failure, too.
      if (answer[1]) dispatch({ type: ERROR_FETCHING_VIEWER });
      // If the member is in the state already, that is newer than what is stored.
      if (selectViewerId(getState())) dispatch({ type: UPDATED_VIEWER });
      else if (viewer) dispatch({ type: RECEIVED_VIEWER, data: viewer, _id: viewer._id });
      const { retryTimeout } = request;
      void dispatch(retryFetchViewer(retryTimeout ? 2 * retryTimeout : FIRST_RETRY_MS));
    }
    dispatch(userInitialized());
    if (viewer) await dispatch(setUpViewer(viewer, request));
  };

/** Tells analytics, crash reports and marketing who the member is, and loads what else belongs to them. */
const setUpViewer =
  (viewer: ViewerRecord, request: ViewerRequest): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const session = currentSession();
    trackUserProperties(viewer);
    quietly(() => crashReports.setUser({ id: viewer._id, username: viewer.username }));
    setUser({ id: viewer._id, username: viewer.username });
    await initializeUserId();
    const onboarding = await getItem('viewedPostOnboarding');
    if (session.isOver) return;

    dispatch(setCurrencyAndSellerAccounts(viewer));
    const { languageCode, appLanguage } = request;
    const attributes = config.userAttributes.MoEngage;
    // A retry does not know the languages. What was set before it stays valid.
    quietly(() => {
      if (languageCode) marketing.setUserAttribute(attributes.language, languageCode);
      if (appLanguage) marketing.setUserAttribute(attributes.appLanguage, appLanguage);
    });

    void dispatch(loadOwnCollections(viewer._id));
    void dispatch(fetchNotifications());
    dispatch(resumeUnsent());
    if (onboarding) {
      const value = { viewedPostOnboarding: onboarding === 'true' };
      dispatch({ type: UPDATED_USERS, _id: viewer._id, value });
    }
    // Not awaited: the callers wait for the member, not for these reports.
    void dispatch(bringProfileUpToDate(viewer, request)).catch(() => {});
  };

const planRetry = makeRetryPlan();

/** Fetches the viewer again after a pause, unless a visitor uses the app. */
export const retryFetchViewer =
  (retryTimeout = 0): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const session = currentSession();
    const logIn = await storedSession();
    if (!logIn || session.isOver) return;
    setDefaultAuthorization(logIn.token);
    planRetry(retryTimeout, () => void dispatch(fetchViewer({ ...logIn, retryTimeout })), session.signal);
  };

/** Logs a member in with a token that was issued elsewhere. The server tells whose it is. */
export const referredLoginAndFollow =
  (request: ViewerRequest): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const owner = await fetchTokenOwner(request.token);
    await dispatch(startSession({ ...owner, token: request.token }));
    dispatch({ type: CHANGE_FEED_CATEGORY, category: 'following' });
    await dispatch(fetchViewer({ ...request, username: owner.username }));
  };
