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
  /** Usually the id of the content. After an error, the children are drawn again as soon as this changes. */
  resetKey?: string;
  /** Shown in place of what broke; by default nothing. */
  fallback?: ReactNode;
}

interface State {
  caughtByErrorBoundary: boolean;
  resetKey?: string;
}

/** The error's own fields as JSON, or only its name and message if they cannot be encoded. */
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

/** If its children cannot be drawn, reports the error and shows `fallback`. The rest of the app keeps working. */
export class ErrorBoundary extends Component<Props, State> {
  override state: State = { caughtByErrorBoundary: false };

  static getDerivedStateFromError() {
    return { caughtByErrorBoundary: true };
  }

  static getDerivedStateFromProps({ resetKey }: Props, state: State) {
    return resetKey === state.resetKey ? null : { resetKey, caughtByErrorBoundary: false };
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
    const { children, fallback = <View /> } = this.props;
    return this.state.caughtByErrorBoundary ? fallback : children;
  }
}
