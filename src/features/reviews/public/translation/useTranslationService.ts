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

interface Choice {
  /** Whether the reader wants the translation, and not the original. */
  wantsTranslation: boolean;
  /** The id of the request that an earlier press has sent for the same translation, if any. */
  earlierRequestId?: string;
}

const original: Choice = { wantsTranslation: false };

/** Translates a text into the app's language. Nothing is requested before the reader asks for it. */
export function useTranslationService({ text, languages, itemId, type }: Item) {
  const { screen } = useCardContext();
  const target = useAppSelector(selectDeviceLanguage);
  const { getState } = useAppStore();
  const question = { input: { text, target } };
  const [{ wantsTranslation, earlierRequestId }, setChoice] = useRecordState(itemId, original);
  const { currentData, isFetching, isError, requestId } = useGetTranslationQuery(question, {
    skip: !wantsTranslation || text === '',
  });
  // Right after a press, the query may still have the error of the earlier request. Only the new one counts.
  const hasFailed = isError && requestId !== earlierRequestId;
  if (wantsTranslation && hasFailed) setChoice(original);
  const showTranslatedText = wantsTranslation && !hasFailed;

  const switchText = () => {
    if (showTranslatedText) {
      setChoice(original);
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
    setChoice({ wantsTranslation: true, earlierRequestId: selectTranslation(question)(getState()).requestId });
  };

  return {
    /** Switches to the translation, or back to the original. */
    translate: switchText,
    showTranslatedText,
    isLoading: showTranslatedText && !currentData && isFetching,
    /** The original until the translation is there. */
    shownText: (showTranslatedText && currentData?.translation?.text) || text,
  };
}
