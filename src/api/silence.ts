import axios, {
  AxiosError,
  type AxiosInstance,
  type AxiosProgressEvent,
  type AxiosResponse,
  type InternalAxiosRequestConfig,
} from 'axios';

/** A request that never got an answer would keep its form busy for ever. */
export const SILENCE_LIMIT_MS = 60_000;

/** Nearly all answers need less. */
const USUAL_MS = 5000;

/** The `repeat` functions of all GET requests without an answer yet. */
const open = new Set<() => void>();

/**
 * Sends GET requests again that have waited for some seconds, when somebody pulls to refresh, presses a tab or returns
 * to the app. The old ones may hang though the connection is good again. They are aborted, since there are only a few
 * connections to one server.
 */
export function askAnew(): void {
  for (const repeat of [...open]) repeat();
}

/**
 * Ends a request as a failure when nothing has been heard of it for a minute. Uploads of big files show by
 * their progress that they are alive.
 */
export function endInSilence(client: AxiosInstance): void {
  const { adapter } = client.defaults;

  const send = async (request: InternalAxiosRequestConfig, patience = USUAL_MS): Promise<AxiosResponse> => {
    const { signal, data, onUploadProgress } = request;
    const line = new AbortController();
    const hangUp = () => line.abort();
    const begun = Date.now();
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isSilent = false;
    let isRepeated = false;
    const repeat = () => {
      // Not by `now()`, which may stand still while the phone sleeps.
      if (Math.abs(Date.now() - begun) < patience) return;
      isRepeated = true;
      hangUp();
    };
    const showLife = () => {
      clearTimeout(timer);
      timer = setTimeout(() => {
        isSilent = true;
        hangUp();
      }, SILENCE_LIMIT_MS);
    };
    const onProgress = (event: AxiosProgressEvent) => {
      showLife();
      onUploadProgress?.(event);
    };
    // Browsers send a CORS preflight before a request with an upload listener, so other requests get none.
    const isUpload = onUploadProgress || data instanceof FormData;
    const watched = { ...request, signal: line.signal, ...(isUpload && { onUploadProgress: onProgress }) };

    signal?.addEventListener?.('abort', hangUp);
    if (request.method === 'get') open.add(repeat);
    showLife();
    try {
      const response = await axios.getAdapter(adapter, watched)(watched);
      return { ...response, config: request };
    } catch (error) {
      // With twice the patience: over a slow connection no answer would ever come if somebody kept asking.
      if (isRepeated) return send(request, 2 * patience);
      if (isSilent) throw new AxiosError('No sign of life', AxiosError.ETIMEDOUT, request);
      if (axios.isAxiosError(error)) error.config = request;
      throw error;
    } finally {
      clearTimeout(timer);
      open.delete(repeat);
      signal?.removeEventListener?.('abort', hangUp);
    }
  };
  client.defaults.adapter = (request) => send(request);
}
