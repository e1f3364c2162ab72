/** A piece of work whose duration is reported; `finish` ends it, whether it has succeeded or not. */
export interface Span {
  startChild(work: { op: string; description: string; data?: Record<string, string | number> }): Span;
  setData(name: string, value: string | number): void;
  setStatus(status: 'ok' | 'unknown_error'): void;
  finish(): void;
}

export interface Tracing {
  startTransaction(work: { name: string }): Span;
}
