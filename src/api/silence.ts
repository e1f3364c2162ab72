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

/** What is read and has not been answered yet. */
const open = new Set<() => void>();

/**
 * For whoever wants to see what does not come: what was asked for some time ago is asked for once more. The line may be
 * good again, and the first requests hang all the same. They end: there are only a few connections to one server.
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
      // By the clock, which goes on while the phone sleeps.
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
    // Browsers ask the other side for leave before a request whose upload is watched.
    const isUpload = onUploadProgress || data instanceof FormData;
    const watched = { ...request, signal: line.signal, ...(isUpload && { onUploadProgress: onProgress }) };

    signal?.addEventListener?.('abort', hangUp);
    if (request.method === 'get') open.add(repeat);
    showLife();
    try {
      const response = await axios.getAdapter(adapter, watched)(watched);
      return { ...response, config: request };
    } catch (error) {
      // With more time, so that the answer of a slower line comes however often somebody asks.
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
