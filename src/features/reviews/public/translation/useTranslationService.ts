import { useRecordState } from '@/components/longList/useRecordState';
import { selectTranslation, useGetTranslationQuery } from '@/services/queries';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppSelector, useAppStore } from '@/state/hooks';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { useCardPlace } from '../cardPlace';

interface Item {
  text: string;
  /** The languages of the text, as codes. */
  languages?: string[];
  itemId: string;
  /** Of a post, or "comment". */
  type: string;
}

/** What analytics calls the translated things. */
const itemTypes = new Map([
  ['general', 'post'],
  ['sales', 'listings'],
  ['dish', 'review'],
  ['product', 'review'],
  ['restaurant', 'review'],
]);

/** Whether a text is in another language than the app, as far as that is known. */
export const isForeign = (languages: string[] | undefined, language: string): boolean =>
  Boolean(languages?.length) && languages?.[0] !== language;

/** Shows a text in the app's language while the reader wants that. Nothing is asked for before. */
export function useTranslationService({ text, languages, itemId, type }: Item) {
  const { screen } = useCardPlace();
  const target = useAppSelector(selectDeviceLanguage);
  const { getState } = useAppStore();
  const question = { input: { text, target } };
  /** The reader's wish for the translation, with the last request before it; nothing while they read the original. */
  const [wish, setWish] = useRecordState<{ after?: string } | null>(itemId, null);
  const { currentData, isFetching, isError, requestId } = useGetTranslationQuery(question, {
    skip: !wish || text === '',
  });
  // The failure of an earlier press is forgotten: this one asks again.
  const hasFailed = isError && requestId !== wish?.after;
  if (wish && hasFailed) setWish(null);
  const showTranslatedText = wish !== null && !hasFailed;

  const translate = () => {
    if (showTranslatedText) {
      setWish(null);
      return;
    }
    void sendEvent({
      event: EVENT_NAMES.review.translateContent,
      data: {
        screen_name: screen,
        from: languages,
        to: target,
        item_type: itemTypes.get(type) ?? type,
        item_id: itemId,
      },
    });
    setWish({ after: selectTranslation(question)(getState()).requestId });
  };

  return {
    /** Back to the original, or away from it. */
    translate,
    showTranslatedText,
    isLoading: showTranslatedText && !currentData && isFetching,
    /** The original until the translation is there. */
    shownText: (showTranslatedText && currentData?.translation?.text) || text,
  };
}
