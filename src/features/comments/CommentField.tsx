import { TaggableCommentTextInput } from '@/features/tagging/public/TaggableCommentTextInput';
import type { TaggedText, TextReport } from '@/features/tagging/public/taggedText';
import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { dialogs } from '@/platform/dialogs';
import { unsentComments, type WrittenComment } from '@/services/comments/unsent';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { CommentRecord } from '@/state/records/review';
import type { ReviewEntry } from '@/state/reviews/all';
import { selectViewer } from '@/state/users/selectors';

import { getIdentities, isMember } from './identities';
import { sendComment } from './sendComment';
import { useBusiness } from './useBusiness';
import type { useDraft } from './useDraft';

interface Props extends Pick<ReturnType<typeof useDraft>, 'keep' | 'address' | 'endAnswer'> {
  draft: WrittenComment;
  /** The post or article. */
  item: ReviewEntry;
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
export function CommentField({ draft, item, keep, address, endAnswer, onMention, onPosted }: Props) {
  const { t } = useTranslation('review.comment');
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const { responseTo } = draft;
  const answeredBusiness = useBusiness(responseTo ?? {});
  const viewer = useAppSelector(selectViewer);
  const identities = getIdentities(viewer, item);
  const isBusiness = draft.isBusiness && identities.length > 1;
  const writer = identities[isBusiness ? 1 : 0];

  const name = writer && (isMember(writer) ? writer.username : writer.name);
  const isChosen = identities.length > 1 && draft.isBusiness !== undefined;
  const placeholder = isChosen && name ? `${t('commentAs')} ${name}...` : t('placeholder');
  const greeting = greetingTo(responseTo);

  const change = ({ keyword, plainText: text, annotatedText }: TextReport) => {
    onMention(keyword !== '');
    // The name alone is no beginning.
    keep({ text: text === greeting ? '' : text, annotatedText });
  };
  const submit = async ({ plainText: text, annotatedText }: TaggedText) => {
    dialogs.dismissKeyboard();
    const isAccepted = await dispatch(sendComment({ ...draft, text, annotatedText, isBusiness }, navigation.isFocused));
    // What could not be posted is still an answer, unless the answered comment is gone.
    if (!unsentComments.get(viewer._id, draft.key)?.responseTo) endAnswer(responseTo);
    if (isAccepted) onPosted();
    return isAccepted;
  };

  return (
    <TaggableCommentTextInput
      greeting={greeting}
      identities={identities}
      identity={writer}
      onChange={change}
      onIdentityChange={(chosen) => address({ isBusiness: !isMember(chosen) })}
      onReplyCancel={() => address({ responseTo: null })}
      onSubmit={submit}
      placeholder={placeholder}
      replyingTo={responseTo ? { ...responseTo, ...answeredBusiness } : undefined}
      taggedText={draft.annotatedText || draft.text}
    />
  );
}
