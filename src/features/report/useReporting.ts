import { useRef, useState } from 'react';

import { useTranslation } from '@/i18n/i18n';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { useAppDispatch } from '@/state/hooks';

import type { ReportedItem } from './reportedItem';
import type { ReportType } from './reportReasons';
import { sendReport } from './sendReport';

/** Sends one report at a time, and thanks for it once it has arrived. */
export function useReporting(item: ReportedItem, type: ReportType) {
  const { t } = useTranslation('report');
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const [status, setStatus] = useState<'ready' | 'sending' | 'failed'>('ready');
  /** A second press may come before the first one is drawn. */
  const isUnderWay = useRef(false);

  const report = async (remarks: string) => {
    if (isUnderWay.current) return;
    isUnderWay.current = true;
    setStatus('sending');
    try {
      await dispatch(sendReport({ item, type, remarks }));
    } catch {
      isUnderWay.current = false;
      setStatus('failed');
      return;
    }
    const thank = () => navigation.push('ReportDone', { item, type });
    if (navigation.isFocused()) {
      thank();
      return;
    }
    // Whoever has gone on meanwhile is thanked when they come back.
    const stop = navigation.addListener('focus', () => {
      stop();
      thank();
    });
  };
  return { report, isSending: status === 'sending', submitError: status === 'failed' ? t('submitError') : '' };
}
