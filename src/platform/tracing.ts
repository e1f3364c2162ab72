/*
 * Reports durations through Sentry, with each of its spans wrapped in the app's own small
 * interface.
 */
import * as Sentry from '@sentry/react-native';

import type { Span, Tracing } from './tracing.types';

type SentrySpan = ReturnType<typeof Sentry.startInactiveSpan>;

/** The library's codes for the status of a span. */
const OK = 1;
const ERROR = 2;

const spanOf = (span: SentrySpan): Span => ({
  // The parent is active only during this call, which is how the new span becomes its child.
  startChild: ({ op, description, data }) =>
    spanOf(Sentry.withActiveSpan(span, () => Sentry.startInactiveSpan({ op, name: description, attributes: data }))),
  setData: (name, value) => void span.setAttribute(name, value),
  // A failure becomes code 2 with "unknown_error" as its message.
  setStatus: (status) => void span.setStatus(status === 'ok' ? { code: OK } : { code: ERROR, message: status }),
  finish: () => span.end(),
});

export const tracing: Tracing = {
  // Starts a transaction of its own even while another span is active.
  startTransaction: ({ name }) => spanOf(Sentry.startInactiveSpan({ name, forceTransaction: true })),
};
