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
  /** An id of the content, if that can change: after an error, other content is drawn again. */
  of?: string;
  /** Shown in place of what broke; by default nothing. */
  instead?: ReactNode;
}

interface State {
  caughtByErrorBoundary: boolean;
  of?: string;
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

/** Keeps one broken card from taking the screen down, and one broken screen the app. */
export class ErrorBoundary extends Component<Props, State> {
  override state: State = { caughtByErrorBoundary: false };

  static getDerivedStateFromError() {
    return { caughtByErrorBoundary: true };
  }

  static getDerivedStateFromProps({ of }: Props, state: State) {
    return of === state.of ? null : { of, caughtByErrorBoundary: false };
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
    const { children, instead = <View /> } = this.props;
    return this.state.caughtByErrorBoundary ? instead : children;
  }
}
