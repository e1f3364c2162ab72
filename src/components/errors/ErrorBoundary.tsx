import { Component, type ReactNode } from 'react';
import { View } from 'react-native';

import type { LanguageCode } from '@/app/constants/languageCodes';
import { cleanReport } from '@/app/utils/cleanReport';

import { handleError } from './handleError';

interface Props {
  children: ReactNode;
  /** The name of the wrapped part, for the report. */
  source: string;
  reviewID?: string;
  language?: LanguageCode;
}

/** The error's own fields as JSON; what cannot be encoded leaves its name and message. */
function encode(error: unknown, { source, reviewID }: Props): string {
  const { name, message } = Object(error) as Partial<Error>;
  const labelled = (text?: string) => ({ message: `[${source}] ${text}`, reviewID });
  try {
    const fields: Record<string, unknown> = typeof error === 'object' ? cleanReport({ ...error }) : {};
    return JSON.stringify({ ...fields, componentStack: undefined, ...labelled(message ?? String(error)) });
  } catch {
    return JSON.stringify({ name, ...labelled(message) });
  }
}

/** Keeps one broken card from taking the screen down; its place stays empty. */
export class ErrorBoundary extends Component<Props, { caughtByErrorBoundary: boolean }> {
  override state = { caughtByErrorBoundary: false };

  static getDerivedStateFromError() {
    return { caughtByErrorBoundary: true };
  }

  override componentDidCatch(error: unknown) {
    const { language } = this.props;
    void handleError({
      type: '',
      error: encode(error, this.props),
      isFatal: false,
      toHandleSilently: true,
      language,
    });
  }

  override render() {
    return this.state.caughtByErrorBoundary ? <View /> : this.props.children;
  }
}
