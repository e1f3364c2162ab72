import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

import { TranslateButton } from '@/features/reviews/public/translation/TranslateButton';
import { isForeign, useTranslationService } from '@/features/reviews/public/translation/useTranslationService';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppSelector } from '@/state/hooks';
import type { CommentRecord } from '@/state/records/review';
import { entities } from '@/tracking/vocabulary';

interface Props {
  /** A comment, or the post above the comments. */
  item: Pick<CommentRecord, '_id' | 'text' | 'languages'>;
  /** The style of the translate button. */
  style?: StyleProp<TextStyle>;
  /** Gets the text in the language that the reader wants, and the translate button, if the text is foreign. */
  children: (text: string, button: ReactNode) => ReactNode;
}

function ForeignText({ item, style, children }: Props) {
  const { _id: itemId, text, languages } = item;
  const { shownText, translate, ...translation } = useTranslationService({
    text,
    languages,
    itemId,
    type: entities.comment,
  });
  return children(shownText, <TranslateButton {...translation} onTranslate={translate} style={style} />);
}

/** A text that can be translated into the language of the app. */
export function TranslatableText(props: Props) {
  const { item, children } = props;
  const language = useAppSelector(selectDeviceLanguage);
  return isForeign(item.languages, language) ? <ForeignText {...props} /> : children(item.text, null);
}
