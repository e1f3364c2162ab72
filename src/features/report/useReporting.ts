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
import { tellReport } from './tellReport';

/**
 * Sends one report at a time, and thanks for it once it has arrived. Whoever has gone on meanwhile hears of it where they
 * are, and is led back to what did not arrive.
 */
export function useReporting(item: ReportedItem, type: ReportType) {
  const { t } = useTranslation('report');
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const { key, name, params } = useRoute();
  const [status, setStatus] = useState<'ready' | 'sending' | 'failed'>('ready');
  /** A second press may come before the first one is drawn. */
  const isUnderWay = useRef(false);

  const end = (next: 'ready' | 'failed') => {
    isUnderWay.current = false;
    setStatus(next);
  };
  const whenBack = (action: () => void) => {
    const stop = navigation.addListener('focus', () => {
      stop();
      action();
    });
  };

  /** Tells whether it has arrived. `startAnew` runs when somebody comes back to the form from the thanks. */
  const report = async (remarks: string, startAnew = () => {}): Promise<boolean> => {
    if (isUnderWay.current) return false;
    isUnderWay.current = true;
    setStatus('sending');
    try {
      await dispatch(sendReport({ item, type, remarks }));
    } catch {
      end('failed');
      const goBack = () => {
        if (!comeToFront(navigation, key)) NavigationService.navigate({ name, params } as AnyDestination);
      };
      if (!navigation.isFocused()) tellReport(false, goBack);
      return false;
    }
    const thank = () => {
      navigation.push('ReportDone', { item, type });
      whenBack(() => {
        end('ready');
        startAnew();
      });
    };
    if (navigation.isFocused()) thank();
    else {
      tellReport(true);
      whenBack(thank);
    }
    return true;
  };
  return { report, isSending: status === 'sending', submitError: status === 'failed' ? t('submitError') : '' };
}
