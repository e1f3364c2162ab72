import { useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';

import { useTranslation } from '@/i18n/i18n';
import { type AnyDestination, NavigationService } from '@/navigation/NavigationService';
import { comeToFront } from '@/navigation/comeToFront';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { useAppDispatch } from '@/state/hooks';

import type { ReportedItem } from './reportedItem';
import type { ReportType } from './reportReasons';
import { sendReport } from './sendReport';
import { showReportResult } from './showReportResult';

/**
 * Sends one report at a time, and then opens the screen that thanks the member. Members who have left the form get a
 * message instead, which leads back to the form after a failure.
 */
export function useReporting(item: ReportedItem, type: ReportType) {
  const { t } = useTranslation('report');
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const { key, name, params } = useRoute();
  const [status, setStatus] = useState<'ready' | 'sending' | 'failed'>('ready');
  /** A ref, since a second press may come before the next render. */
  const isUnderWay = useRef(false);

  const finish = (next: 'ready' | 'failed') => {
    isUnderWay.current = false;
    setStatus(next);
  };
  /** Waits until the member comes back to the form. */
  const whenBack = (action: () => void) => {
    const stop = navigation.addListener('focus', () => {
      stop();
      action();
    });
  };

  /** Resolves with whether the report has arrived. `startAnew` runs when the member comes back from the thank-you screen. */
  const report = async (remarks: string, startAnew = () => {}): Promise<boolean> => {
    if (isUnderWay.current) return false;
    isUnderWay.current = true;
    setStatus('sending');
    try {
      await dispatch(sendReport({ item, type, remarks }));
    } catch {
      finish('failed');
      const goBack = () => {
        if (!comeToFront(navigation, key)) NavigationService.navigate({ name, params } as AnyDestination);
      };
      if (!navigation.isFocused()) showReportResult(false, goBack);
      return false;
    }
    const showThanks = () => {
      navigation.push('ReportDone', { item, type });
      whenBack(() => {
        finish('ready');
        startAnew();
      });
    };
    if (navigation.isFocused()) showThanks();
    else {
      showReportResult(true);
      whenBack(showThanks);
    }
    return true;
  };
  return { report, isSending: status === 'sending', submitError: status === 'failed' ? t('submitError') : '' };
}
