/*
 * Reports nothing: each call on a span is written to a recorder, together with the span's name.
 */
import { createRecorder } from './browser/recorder';
import type { Span, Tracing } from './tracing.types';

export const tracingRecorder = createRecorder();
const { record } = tracingRecorder;

const spanOf = (name: string): Span => ({
  startChild(work) {
    record('startChild', name, work);
    // The child goes by its description, so spans with equal descriptions look the same in the
    // record.
    return spanOf(work.description);
  },
  setData: (key, value) => record('setData', name, key, value),
  setStatus: (status) => record('setStatus', name, status),
  finish: () => record('finish', name),
});

export const tracing: Tracing = {
  startTransaction({ name }) {
    record('startTransaction', name);
    return spanOf(name);
  },
};
