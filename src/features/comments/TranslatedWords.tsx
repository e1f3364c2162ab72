import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

import { TranslateButton } from '@/features/reviews/public/translation/TranslateButton';
import { isForeign, useTranslationService } from '@/features/reviews/public/translation/useTranslationService';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppSelector } from '@/state/hooks';
import type { CommentRecord } from '@/state/records/review';
import { entities } from '@/tracking/vocabulary';

interface Props {
  /** A comment, or the post above. */
  words: Pick<CommentRecord, '_id' | 'text' | 'languages'>;
  /** The style of the translate button. */
  style?: StyleProp<TextStyle>;
  /** Gets the text in the language that the reader wants, and the translate button, if the text is foreign. */
  children: (text: string, button: ReactNode) => ReactNode;
}

function ForeignWords({ words, style, children }: Props) {
  const { _id: itemId, text, languages } = words;
  const { shownText, translate, ...translation } = useTranslationService({
    text,
    languages,
    itemId,
    type: entities.comment,
  });
  return children(shownText, <TranslateButton {...translation} onTranslate={translate} style={style} />);
}

/** A text that can be translated into the language of the app. */
export function TranslatedWords(props: Props) {
  const { words, children } = props;
  const language = useAppSelector(selectDeviceLanguage);
  return isForeign(words.languages, language) ? <ForeignWords {...props} /> : children(words.text, null);
}
