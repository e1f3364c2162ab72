import axios, { type AxiosInstance } from 'axios';

let isDown = false;

/** Whether the last request has ended without any answer. */
export const isLineDown = () => isDown;

/** Learns from every request of a client whether the phone is connected. A refusal is an answer, too. */
export function watchLine(client: AxiosInstance): void {
  client.interceptors.response.use(
    (response) => {
      isDown = false;
      return response;
    },
    (error) => {
      if (!axios.isCancel(error)) isDown = axios.isAxiosError(error) && !error.response;
      return Promise.reject(error);
    },
  );
}
