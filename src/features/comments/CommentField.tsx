import { TaggableCommentTextInput } from '@/features/tagging/public/TaggableCommentTextInput';
import type { TaggedText, TextReport } from '@/features/tagging/public/taggedText';
import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { dialogs } from '@/platform/dialogs';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { CommentRecord } from '@/state/records/review';
import type { ReviewEntry } from '@/state/reviews/all';
import { selectViewer } from '@/state/users/selectors';

import { changeUnsent, type Talk } from './draft';
import { getIdentities, isMember } from './identities';
import { sendComment } from './sendComment';
import { useBusiness } from './useBusiness';
import type { Address, usePageDraft } from './usePageDraft';

interface Props extends Address {
  talk: Talk;
  /** The post or article. */
  item: ReviewEntry;
  draft: Pick<ReturnType<typeof usePageDraft>, 'answer' | 'speakAs' | 'endAnswer'>;
  /** As long as somebody or something is being mentioned, the suggestions need the room. */
  onMention: (isMentioning: boolean) => void;
  onPosted: () => void;
}

/** An answer to a member begins with their name. A business has none that could be mentioned. */
function greetingTo(answered: CommentRecord | null): string {
  const { user, restaurant, brand } = answered ?? {};
  return user?.username && !restaurant && !brand ? `@${user.username} ` : '';
}

/** Where the viewer says something, with what could not be posted before. */
export function CommentField({ talk, item, draft, responseTo, isBusiness, onMention, onPosted }: Props) {
  const { t } = useTranslation('review.comment');
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const answeredBusiness = useBusiness(responseTo ?? {});
  const identities = getIdentities(useAppSelector(selectViewer), item);
  const writer = identities[isBusiness ? 1 : 0];

  const name = writer && (isMember(writer) ? writer.username : writer.name);
  const placeholder = identities.length > 1 && name ? `${t('commentAs')} ${name}...` : t('placeholder');

  const change = ({ keyword, plainText, annotatedText }: TextReport) => {
    onMention(keyword !== '');
    dispatch(changeUnsent(talk, { comment: plainText, commentAnnotatedText: annotatedText }));
  };
  const submit = async ({ plainText, annotatedText }: TaggedText) => {
    dialogs.dismissKeyboard();
    const isInFront = navigation.isFocused;
    const words = { plainText, annotatedText, isBusiness: writer !== undefined && !isMember(writer), responseTo };
    const isAccepted = await dispatch(sendComment(talk, { ...words, isInFront }));
    if (isAccepted) {
      draft.endAnswer(responseTo);
      onPosted();
    }
    return isAccepted;
  };

  return (
    <TaggableCommentTextInput
      greeting={greetingTo(responseTo)}
      identities={identities}
      identity={writer}
      onChange={change}
      onIdentityChange={(chosen) => draft.speakAs(!isMember(chosen))}
      onReplyCancel={() => draft.answer(null)}
      onSubmit={submit}
      placeholder={placeholder}
      replyingTo={responseTo ? { ...responseTo, ...answeredBusiness } : undefined}
      taggedText={item.commentAnnotatedText || item.comment}
    />
  );
}
