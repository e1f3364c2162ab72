import axios, {
  AxiosError,
  type AxiosInstance,
  type AxiosProgressEvent,
  type AxiosResponse,
  type InternalAxiosRequestConfig,
} from 'axios';

/** A request without any sign of life fails after this time. Otherwise it would keep its form busy for ever. */
export const SILENCE_LIMIT_MS = 60_000;

/** How long a request must have waited before it is repeated. Nearly all answers take less. */
const USUAL_MS = 5000;

/** The `repeat` functions of all GET requests without an answer yet. */
const repeats = new Set<() => void>();

/**
 * Sends all GET requests again that have waited for some seconds. Called when somebody pulls to refresh, presses a tab
 * or returns to the app: the old requests may hang although the connection is good again. They are aborted, since a
 * phone opens only a few connections to one server.
 */
export function resendSlowReads(): void {
  for (const repeat of [...repeats]) repeat();
}

/**
 * Makes the requests of a client fail when nothing has been heard of them for a minute. Uploads of big files may take
 * longer: their progress shows that they are alive.
 */
export function failWhenSilent(client: AxiosInstance): void {
  const { adapter } = client.defaults;

  const send = async (request: InternalAxiosRequestConfig, repeatAfter = USUAL_MS): Promise<AxiosResponse> => {
    const { signal, data, onUploadProgress } = request;
    const attempt = new AbortController();
    const endAttempt = () => attempt.abort();
    const startedAt = Date.now();
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isSilent = false;
    let isRepeated = false;
    const repeat = () => {
      // Not by `now()`, which may stand still while the phone sleeps.
      if (Math.abs(Date.now() - startedAt) < repeatAfter) return;
      isRepeated = true;
      endAttempt();
    };
    const showLife = () => {
      clearTimeout(timer);
      timer = setTimeout(() => {
        isSilent = true;
        endAttempt();
      }, SILENCE_LIMIT_MS);
    };
    const onProgress = (event: AxiosProgressEvent) => {
      showLife();
      onUploadProgress?.(event);
    };
    // Browsers send a CORS preflight before a request with an upload listener, so other requests get none.
    const isUpload = onUploadProgress || data instanceof FormData;
    const watched = { ...request, signal: attempt.signal, ...(isUpload && { onUploadProgress: onProgress }) };

    signal?.addEventListener?.('abort', endAttempt);
    if (request.method === 'get') repeats.add(repeat);
    showLife();
    try {
      const response = await axios.getAdapter(adapter, watched)(watched);
      return { ...response, config: request };
    } catch (error) {
      // The new request must wait twice as long before it can be repeated. Otherwise, over a slow connection, somebody
      // who keeps pulling would never get an answer.
      if (isRepeated) return send(request, 2 * repeatAfter);
      if (isSilent) throw new AxiosError('No sign of life', AxiosError.ETIMEDOUT, request);
      if (axios.isAxiosError(error)) error.config = request;
      throw error;
    } finally {
      clearTimeout(timer);
      repeats.delete(repeat);
      signal?.removeEventListener?.('abort', endAttempt);
    }
  };
  client.defaults.adapter = (request) => send(request);
}
