import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { WebViewState } from '@/app/constants/webViewState';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectWebViewState } from '@/state/webView/selectors';

import { PageCover } from './PageCover';
import { retryPage } from './pageLoading';

interface Props {
  isTall: boolean;
  /** Loads the page again. */
  refresh: () => void;
  /** The key of the page in the store. */
  screen: string;
}

/** Covers a page until it is there, and has it reloaded when it fails. */
export function SeamlessWebViewLoading({ isTall, refresh, screen }: Props) {
  const dispatch = useAppDispatch();
  const { loadingState, webViewError: error } = useAppSelector((state) => selectWebViewState(state, screen));

  useEffect(() => {
    if (error) dispatch(retryPage({ screen, error }));
  }, [dispatch, error, screen]);

  // Whichever screen planned the reload, all that show this page need it.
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
