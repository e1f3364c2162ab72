import axios, { AxiosError, type AxiosInstance, type AxiosProgressEvent } from 'axios';

/** A request that never got an answer would keep its form busy for ever. */
export const SILENCE_LIMIT_MS = 60_000;

/**
 * Ends a request as a failure when nothing has been heard of it for a minute. Uploads of big files show by
 * their progress that they are alive.
 */
export function endInSilence(client: AxiosInstance): void {
  const { adapter } = client.defaults;

  client.defaults.adapter = async (request) => {
    const { signal, data, onUploadProgress } = request;
    const line = new AbortController();
    const hangUp = () => line.abort();
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isSilent = false;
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
    showLife();
    try {
      const response = await axios.getAdapter(adapter, watched)(watched);
      return { ...response, config: request };
    } catch (error) {
      if (isSilent) throw new AxiosError('No sign of life', AxiosError.ETIMEDOUT, request);
      if (axios.isAxiosError(error)) error.config = request;
      throw error;
    } finally {
      clearTimeout(timer);
      signal?.removeEventListener?.('abort', hangUp);
    }
  };
}
