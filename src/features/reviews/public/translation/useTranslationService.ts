import { useRecordState } from '@/components/longList/useRecordState';
import { selectTranslation, useGetTranslationQuery } from '@/services/queries';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppSelector, useAppStore } from '@/state/hooks';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { useCardContext } from '../cardContext';

interface Item {
  text: string;
  /** The languages of the text, as codes. */
  languages?: string[];
  itemId: string;
  /** The type of the post, or "comment". */
  type: string;
}

/** The names of the types in analytics. */
const itemTypes = new Map([
  ['general', 'post'],
  ['sales', 'listings'],
  ['dish', 'review'],
  ['product', 'review'],
  ['restaurant', 'review'],
]);

/** Whether a text is in a language other than the app's, as far as that is known. */
export const isForeign = (languages: string[] | undefined, language: string): boolean =>
  Boolean(languages?.length) && languages?.[0] !== language;

/** Translates a text into the app's language. Nothing is requested before the reader asks for it. */
export function useTranslationService({ text, languages, itemId, type }: Item) {
  const { screen } = useCardContext();
  const target = useAppSelector(selectDeviceLanguage);
  const { getState } = useAppStore();
  const question = { input: { text, target } };
  /** Set while the reader wants the translation, with the id of the last request before that. Null for the original. */
  const [wanted, setWanted] = useRecordState<{ previousRequestId?: string } | null>(itemId, null);
  const { currentData, isFetching, isError, requestId } = useGetTranslationQuery(question, {
    skip: !wanted || text === '',
  });
  // The error of an earlier press does not count, since this one sends a new request.
  const hasFailed = isError && requestId !== wanted?.previousRequestId;
  if (wanted && hasFailed) setWanted(null);
  const showTranslatedText = wanted !== null && !hasFailed;

  const translate = () => {
    if (showTranslatedText) {
      setWanted(null);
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
    setWanted({ previousRequestId: selectTranslation(question)(getState()).requestId });
  };

  return {
    /** Switches to the translation, or back to the original. */
    translate,
    showTranslatedText,
    isLoading: showTranslatedText && !currentData && isFetching,
    /** The original until the translation is there. */
    shownText: (showTranslatedText && currentData?.translation?.text) || text,
  };
}
