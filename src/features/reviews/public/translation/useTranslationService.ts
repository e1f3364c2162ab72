import { useRecordState } from '@/components/longList/useRecordState';
import { useGetTranslationQuery } from '@/services/queries';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppSelector } from '@/state/hooks';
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
  /** When the reader asked for the translation; 0 while they read the original. */
  const [wantedSince, setWantedSince] = useRecordState(itemId, 0);
  const {
    currentData,
    isFetching,
    isError,
    startedTimeStamp = 0,
  } = useGetTranslationQuery({ input: { text, target } }, { skip: wantedSince === 0 || text === '' });
  // The failure of an earlier press is forgotten: this one asks again.
  const hasFailed = isError && startedTimeStamp >= wantedSince;
  if (wantedSince > 0 && hasFailed) setWantedSince(0);
  const showTranslatedText = wantedSince > 0 && !hasFailed;

  const translate = () => {
    if (showTranslatedText) {
      setWantedSince(0);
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
    setWantedSince(Date.now());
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
