import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { WebViewState } from '@/app/constants/webViewState';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectWebViewState } from '@/state/webView/selectors';

import { PageCover } from './PageCover';
import { retryPage } from './pageLoading';

interface Props {
  isTall: boolean;
  refresh: () => void;
  /** The key of the page in the store. */
  screen: string;
}

/** Covers a page until it has loaded, and reloads it after a failure. */
export function SeamlessWebViewLoading({ isTall, refresh, screen }: Props) {
  const dispatch = useAppDispatch();
  const { loadingState, webViewError: error } = useAppSelector((state) => selectWebViewState(state, screen));

  useEffect(() => {
    if (error) dispatch(retryPage({ screen, error }));
  }, [dispatch, error, screen]);

  // Several screens may show the same page. When one of them has planned a reload, all of them carry it out.
  const isPlanned = useRef(false);
  const reload = useEffectEvent(refresh);
  useEffect(() => {
    if (isPlanned.current && loadingState === WebViewState.RETRIED) reload();
    isPlanned.current = loadingState === WebViewState.RETRYING;
  }, [loadingState]);

  return (
    <View style={StyleSheet.absoluteFill}>
      <PageCover isTall={isTall} />
    </View>
  );
}
