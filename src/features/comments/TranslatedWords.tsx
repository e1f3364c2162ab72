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
  /** Of the button. */
  style?: StyleProp<TextStyle>;
  /** Draws the words in the language that the reader wants, and the button that changes it, if there is one. */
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

/** Words that can be read in the language of the app, whatever they were written in. */
export function TranslatedWords(props: Props) {
  const { words, children } = props;
  const language = useAppSelector(selectDeviceLanguage);
  return isForeign(words.languages, language) ? <ForeignWords {...props} /> : children(words.text, null);
}
