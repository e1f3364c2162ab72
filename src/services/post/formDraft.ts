import { isSame } from '@/app/utils/changedFields';
import { i18n } from '@/i18n/i18n';
import { isMemberToken } from '@/state/isMemberToken';
import { EDIT_GENERAL_POST, EDIT_LISTING, EDIT_REVIEW } from '@/state/reviews/actionTypes';
import { isPending } from '@/state/reviews/media';
import { selectReview } from '@/state/reviews/selectors';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { sendToDraft } from '../media/sendToDraft';
import { isInForm } from '../openForms';
import { isBeingSent } from '../sending';
import { asStored, setFields, keyOf, isInDraft, type Run, selectDraft } from './draft';
import { contentOf, isEdited } from './edits';
import { forms, isInFront, isOpen } from './forms';
import { keepDrafts } from './keepDrafts';
import type { DraftName, OutgoingPost } from './outgoingPost';
import { tryRefreshPost } from './posted';
import { isUndelivered, unsent, type UnsentPost } from './unsent';

/*
 * Several forms for posts of one kind can be open at once, but the state has only one draft for them. This file puts
 * the right post into the draft when a form opens, comes to the front or closes, and gives unfinished posts back to a
 * form.
 */

/** The kinds of post for which several forms can be open at once. The forms of a kind share one draft. */
type FormName = 'general' | 'sales';

/** Starts the uploads of a post again: they ended when the post was taken out of its form. */
const resumeUploads =
  (draftName: DraftName, post: OutgoingPost): AppThunk =>
  (dispatch) => {
    for (const { tempID, ...image } of post.images ?? []) {
      if (tempID && isPending(post, { tempID, ...image }))
        dispatch(sendToDraft({ entityType: draftName, media: { tempID, ...image } }));
    }
  };

/** Puts a post into the draft of its form. */
const fillDraft =
  ({ key, draftName, draft }: Pick<UnsentPost, 'key' | 'draftName' | 'draft'>): AppThunk =>
  (dispatch) => {
    dispatch(forms[draftName].clear);
    dispatch(setFields(draftName, { ...asStored(draft), key }));
    dispatch(resumeUploads(draftName, draft));
  };

/** Lets the form show uploaded photos from the server: the phone may have deleted the files that were picked. */
const withUploadedFiles = ({ images = [], uploadedImages = {}, ...draft }: OutgoingPost): OutgoingPost => ({
  ...draft,
  uploadedImages,
  images: images.map((image) => {
    const { path, video } = uploadedImages[image.tempID ?? ''] ?? {};
    return path ? { ...image, path, video, image: undefined } : image;
  }),
});

/** Puts a post back into the draft of its form. If that form is in front, it shows the post. */
export const putInForm =
  (post: UnsentPost): AppThunk =>
  (dispatch, getState) => {
    const { draftName, draft } = post;
    const { form } = selectDraft(getState(), draftName);
    dispatch(fillDraft({ ...post, draft: withUploadedFiles(draft) }));
    if (form && isInFront(forms[draftName].route)) dispatch(setFields(draftName, { form }));
  };

const isUnfinished = ({ stage, key }: UnsentPost): boolean =>
  (stage === 'written' || stage === 'sent') && !isBeingSent(key) && !isInForm(key);

/** Fills a new form with the last listing, or fundraiser, that is unfinished or could not be sent. */
export const resumeListing =
  (isDonation: boolean): AppThunk =>
  (dispatch, getState) => {
    const isOfKind = ({ draftName, draft }: UnsentPost) =>
      draftName === 'sales' && !draft._id && Boolean(draft.isDonation) === isDonation;
    const post = unsent.all(selectViewerId(getState())).findLast((one) => isOfKind(one) && isUnfinished(one));
    if (post) dispatch(putInForm(post));
  };

/**
 * Whether the draft was filled for a form that is about to open: with an edited post, an unsent one, or one that waited
 * for a log-in. A draft with a `form` belongs to a form that is open already.
 */
const isForNewForm = ({ isVisitors, form, _id, key }: OutgoingPost): boolean =>
  isVisitors === true || (!form && (_id ?? key) !== undefined);

/**
 * Hands the draft, which all forms of a kind share, to the form that comes to the front. A form that was in front
 * before passes its own post as `previous`, and that is put back if another form has used the draft meanwhile. A new
 * form shows the post that the draft was filled with for it. If there is none, it starts empty, or with what `resume`
 * finds.
 */
export const enterDraft =
  (draftName: FormName, resume?: AppThunk) =>
  (form: string, previous?: OutgoingPost): AppThunk =>
  (dispatch, getState) => {
    const { token } = getState();
    const draft = selectDraft(getState(), draftName);
    const isOtherForm = draft.form !== form;
    if (previous && isOtherForm) dispatch(fillDraft({ key: keyOf(draftName, previous), draftName, draft: previous }));
    else if (!previous && !isForNewForm(draft)) {
      dispatch(forms[draftName].clear);
      if (resume) dispatch(resume);
    }
    // After a log-in, the visitor's form comes to the front once more before it closes. It must leave its post to the
    // new form.
    const isBackWithoutLogIn = draft.isVisitors && !isMemberToken(token);
    // Only set if necessary: each change clears the error messages.
    if (isOtherForm || isBackWithoutLogIn) dispatch(setFields(draftName, { form, isVisitors: false }));
  };

/** Stores and empties the draft of a form that was closed without a question, as by a press on its tab or a log-out. */
export const leaveDraft =
  (draftName: FormName) =>
  (id: number): AppThunk =>
  (dispatch, getState) => {
    const { draftId, isVisitors } = selectDraft(getState(), draftName);
    if (draftId !== id || isVisitors) return;
    dispatch(keepDrafts());
    dispatch(forms[draftName].clear);
  };

/** The actions that begin an edit of a post. */
const editActions = { edit: EDIT_REVIEW, general: EDIT_GENERAL_POST, sales: EDIT_LISTING } as const;

type EditName = keyof typeof editActions;

/**
 * The post may have been changed on another phone. An edit begins with what this phone knows. If the server has
 * something else, it begins again with that, unless the member has changed something by then.
 */
const refreshEdit =
  (draftName: EditName): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const before = selectDraft(getState(), draftName);
    const review = before._id && (await dispatch(tryRefreshPost(before._id)));
    const draft = selectDraft(getState(), draftName);
    // The edit may have been saved meanwhile, or be on its way.
    if (!review || draft._id !== before._id || draft.loading || isEdited(draft)) return;
    if (isSame(contentOf(review), contentOf(before))) return;
    dispatch({ type: editActions[draftName], review });
    dispatch(setFields(draftName, { form: draft.form }));
  };

/** Says in the form of an edit that the server does not have all changes. */
const showUndelivered = (draftName: EditName): AppThunk => {
  const failure = draftName === 'edit' ? 'post.unsent.reviewChanges' : 'post.unsent.postChanges';
  return setFields(draftName, { loading: false, errors: { updating: i18n.t(failure) } });
};

/** Call this when somebody begins to edit a post. It restores changes that were not saved, or are still being saved. */
export const resumeEdit =
  (draftName: EditName): AppThunk =>
  (dispatch, getState) => {
    void dispatch(refreshEdit(draftName));
    const key = keyOf(draftName, selectDraft(getState(), draftName));
    const post = unsent.get(selectViewerId(getState()), key);
    if (!post || post.stage === 'discarded') return;
    dispatch(putInForm(post));
    if (isBeingSent(key)) dispatch(setFields(draftName, { loading: true }));
    else if (isUndelivered(post)) dispatch(showUndelivered(draftName));
  };

/**
 * Unlocks an edit that was opened while its post was still being sent. The form then shows the post as it was
 * published, or says that some of it has not arrived.
 */
export const unlockEdit =
  (run: Run): AppThunk =>
  (dispatch, getState) => {
    const { owner, key, draftName } = run;
    const { _id, form, loading } = selectDraft(getState(), draftName);
    const isWaiting = loading && isInDraft(getState(), run) && isOpen(getState(), run);
    if (!_id || draftName === 'post' || !isWaiting || isBeingSent(key)) return;
    const review = selectReview(getState(), _id);
    if (!review || unsent.get(owner, key)) dispatch(showUndelivered(draftName));
    else {
      dispatch({ type: editActions[draftName], review });
      dispatch(setFields(draftName, { form }));
    }
  };
