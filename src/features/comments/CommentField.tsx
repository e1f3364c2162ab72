import { useState } from 'react';

import { FetchingData } from '@/components/FetchingData';
import { TaggableCommentTextInput } from '@/features/tagging/public/TaggableCommentTextInput';
import type { TaggedText, TextReport } from '@/features/tagging/public/taggedText';
import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { dialogs } from '@/platform/dialogs';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { CommentRecord } from '@/state/records/review';
import type { ReviewEntry } from '@/state/reviews/all';
import { selectViewer } from '@/state/users/selectors';

import { changeUnsent, respondToComment, type Talk } from './draft';
import { getIdentities, type Identity, isMember } from './identities';
import { sendComment } from './sendComment';
import { useBusiness } from './useBusiness';

interface Props {
  talk: Talk;
  /** The post or article. */
  item: ReviewEntry;
  /** As long as somebody or something is being mentioned, the suggestions need the room. */
  onMention: (isMentioning: boolean) => void;
  onPosted: () => void;
}

/** An answer to a member begins with their name. A business has none that could be mentioned. */
function greetingTo(answered: CommentRecord | null | undefined): string {
  const { user, restaurant, brand } = answered ?? {};
  return user?.username && !restaurant && !brand ? `@${user.username} ` : '';
}

function Field({ talk, item, onMention, onPosted }: Props) {
  const { t } = useTranslation('review.comment');
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const { comment, commentAnnotatedText, isBusinessComment, responseTo } = item;
  const answeredBusiness = useBusiness(responseTo ?? {});
  const identities = getIdentities(useAppSelector(selectViewer), item);
  const [chosen, setChosen] = useState<Identity>();
  const writer = chosen ?? (comment && isBusinessComment ? identities[1] : undefined);

  const name = writer && (isMember(writer) ? writer.username : writer.name);
  const placeholder = identities.length > 1 && name ? `${t('commentAs')} ${name}...` : t('placeholder');

  const change = ({ keyword, plainText, annotatedText }: TextReport) => {
    onMention(keyword !== '');
    dispatch(changeUnsent(talk, { comment: plainText, commentAnnotatedText: annotatedText }));
  };
  const submit = async ({ plainText, annotatedText }: TaggedText) => {
    dialogs.dismissKeyboard();
    const isBusiness = writer !== undefined && !isMember(writer);
    const isInFront = navigation.isFocused;
    const isAccepted = await dispatch(sendComment(talk, { plainText, annotatedText, isBusiness, isInFront }));
    if (isAccepted) onPosted();
    return isAccepted;
  };

  return (
    <TaggableCommentTextInput
      greeting={greetingTo(responseTo)}
      identities={identities}
      identity={writer}
      onChange={change}
      onIdentityChange={setChosen}
      onReplyCancel={() => dispatch(respondToComment(talk, null))}
      onSubmit={submit}
      placeholder={placeholder}
      replyingTo={responseTo ? { ...responseTo, ...answeredBusiness } : undefined}
      taggedText={commentAnnotatedText || comment}
    />
  );
}

/**
 * Where the viewer says something, with what could not be posted before. What they sent before they left is settled
 * first: it is either posted or back in the field.
 */
export function CommentField(props: Props) {
  const { talk, item } = props;
  const isSending = talk.type === 'review' ? item.isCommentLoading : item.isLoading;
  const [isSettled, setIsSettled] = useState(!isSending);
  if (!isSettled && !isSending) setIsSettled(true);
  return isSettled ? <Field {...props} /> : <FetchingData />;
}
