import { TaggableCommentTextInput } from '@/features/tagging/public/TaggableCommentTextInput';
import type { TextForms, TextReport } from '@/features/tagging/public/taggedText';
import { useTranslation } from '@/i18n/i18n';
import { joinWords } from '@/i18n/joinWords';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { dialogs } from '@/platform/dialogs';
import { type CommentDraft, unsentComments } from '@/services/comments/unsent';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { CommentRecord } from '@/state/records/review';
import type { ReviewEntry } from '@/state/reviews/all';
import { selectViewer } from '@/state/users/selectors';

import { getIdentities, isMemberIdentity } from './identities';
import { sendComment } from './sendComment';
import { useBusiness } from './useBusiness';
import type { useDraft } from './useDraft';

interface Props extends Pick<ReturnType<typeof useDraft>, 'saveText' | 'changeDraft' | 'stopReplying'> {
  draft: CommentDraft;
  /** The post or article. */
  item: ReviewEntry;
  /** Told whether a mention is being typed: its suggestions need the room of the comments. */
  onMention: (isMentioning: boolean) => void;
  onPosted: () => void;
}

/** A reply starts by mentioning the member whom it answers. Businesses cannot be mentioned. */
function greetingTo(answered: CommentRecord | null): string {
  const { user, restaurant, brand } = answered ?? {};
  return user?.username && !restaurant && !brand ? `@${user.username} ` : '';
}

/** The field for a comment. It starts with the text of an earlier comment that was not posted, if there is one. */
export function CommentField({ draft, item, saveText, changeDraft, stopReplying, onMention, onPosted }: Props) {
  const { t } = useTranslation('review.comment');
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const { responseTo } = draft;
  const answeredBusiness = useBusiness(responseTo ?? {});
  const viewer = useAppSelector(selectViewer);
  const identities = getIdentities(viewer, item);
  const isBusiness = draft.isBusiness && identities.length > 1;
  const writer = identities[isBusiness ? 1 : 0];

  const name = writer && (isMemberIdentity(writer) ? writer.username : writer.name);
  const hasChosenIdentity = identities.length > 1 && draft.isBusiness !== undefined;
  const placeholder = hasChosenIdentity && name ? `${joinWords(t('commentAs'), name)}...` : t('placeholder');
  const greeting = greetingTo(responseTo);

  const change = ({ keyword, plainText: text, annotatedText }: TextReport) => {
    onMention(keyword !== '');
    // The greeting alone is not worth keeping.
    saveText({ text: text === greeting ? '' : text, annotatedText });
  };
  const submit = async ({ plainText: text, annotatedText }: TextForms) => {
    dialogs.dismissKeyboard();
    const isAccepted = await dispatch(sendComment({ ...draft, text, annotatedText, isBusiness }, navigation.isFocused));
    // If the comment could not be posted, it remains a reply, unless the comment that it answers is gone.
    if (!unsentComments.get(viewer._id, draft.key)?.responseTo) stopReplying(responseTo);
    if (isAccepted) onPosted();
    return isAccepted;
  };

  return (
    <TaggableCommentTextInput
      greeting={greeting}
      identities={identities}
      identity={writer}
      onChange={change}
      onIdentityChange={(chosen) => changeDraft({ isBusiness: !isMemberIdentity(chosen) })}
      onReplyCancel={() => changeDraft({ responseTo: null })}
      onSubmit={submit}
      placeholder={placeholder}
      replyingTo={responseTo ? { ...responseTo, ...answeredBusiness } : undefined}
      taggedText={draft.annotatedText || draft.text}
    />
  );
}
