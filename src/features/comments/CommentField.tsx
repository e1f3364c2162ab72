import { useState } from 'react';

import { FetchingData } from '@/components/FetchingData';
import { CommentInput, type WrittenComment } from '@/features/tagging/public/CommentInput';
import type { TextReport } from '@/features/tagging/public/taggedText';
import { useTranslation } from '@/i18n/i18n';
import { dialogs } from '@/platform/dialogs';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { CommentRecord } from '@/state/records/review';
import type { ReviewEntry } from '@/state/reviews/all';
import { selectViewer } from '@/state/users/selectors';

import { changeUnsent, respondToComment, type Talk } from './draft';
import { getIdentities, type Identity, isMember } from './identities';
import { sendComment } from './sendComment';

interface Props {
  talk: Talk;
  /** The post or article. */
  item: ReviewEntry;
  /** As long as somebody or something is being mentioned, the suggestions need the room. */
  onMention: (isMentioning: boolean) => void;
  onPosted: () => void;
}

/** An answer to a member begins with their name. A business has none that could be mentioned. */
function greeting(answered: CommentRecord | null | undefined): string {
  const { user, restaurant, brand } = answered ?? {};
  return user?.username && !restaurant && !brand ? `@${user.username} ` : '';
}

/** Where the viewer says something, with what could not be posted before. */
export function CommentField({ talk, item, onMention, onPosted }: Props) {
  const { t } = useTranslation('review.comment');
  const dispatch = useAppDispatch();
  const viewer = useAppSelector(selectViewer);
  const identities = getIdentities(viewer, item);
  const [replyingIdentity, setReplyingIdentity] = useState<Identity>();
  const { comment, commentAnnotatedText, responseTo } = item;

  // What somebody sent before they left is settled first: it is either posted or back in the field.
  const isSending = talk.type === 'review' ? item.isCommentLoading : item.isLoading;
  const [isSettled, setIsSettled] = useState(!isSending);
  if (!isSettled && !isSending) setIsSettled(true);
  if (!isSettled) return <FetchingData />;

  const name = replyingIdentity && (isMember(replyingIdentity) ? replyingIdentity.username : replyingIdentity.name);
  const placeholder = identities.length > 1 && name ? `${t('commentAs')} ${name}...` : t('placeholder');

  const change = ({ keyword, plainText, annotatedText }: TextReport) => {
    onMention(keyword !== '');
    dispatch(changeUnsent(talk, { comment: plainText, commentAnnotatedText: annotatedText }));
  };
  const submit = async ({ plainText, annotatedText, data: { identity } }: WrittenComment<Identity>) => {
    dialogs.dismissKeyboard();
    const isBusiness = identity !== undefined && !isMember(identity);
    const isAccepted = await dispatch(sendComment(talk, { plainText, annotatedText, isBusiness }));
    if (isAccepted) onPosted();
    return isAccepted;
  };

  return (
    <CommentInput
      identities={identities}
      normalText={greeting(responseTo)}
      onChange={change}
      onIdentityChange={setReplyingIdentity}
      onReplyCancel={() => dispatch(respondToComment(talk, null))}
      onSubmit={submit}
      placeholder={placeholder}
      replyingTo={responseTo ?? undefined}
      taggedText={commentAnnotatedText || comment}
    />
  );
}
