import { CustomText } from '@/components/CustomText';
import { TextWithLinks } from '@/features/reviews/public/TextWithLinks';
import { useTranslation } from '@/i18n/i18n';
import type { CommentRecord } from '@/state/records/review';

interface Props {
  comment: CommentRecord;
  /** The comment's own text or its translation. */
  text?: string;
}

/** The text of a comment. A deleted comment stays in the list, but only says that it was deleted. */
export function CommentText({ comment, text }: Props) {
  const { t } = useTranslation('comments');
  const { _id, status, taggedEntities } = comment;
  if (status === 'deleted') return <CustomText style={{ fontStyle: 'italic' }}>{t('deleted')} </CustomText>;
  return <TextWithLinks entityId={_id} isComment taggedEntities={taggedEntities} text={text ?? comment.text} />;
}
