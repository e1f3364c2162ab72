import { sandboxOrigin } from '../sandboxAddress';

/**
 * Receives the push messages that the sandbox sends to this phone. Browsers allow only a few connections to one server,
 * so only one of the tabs that simulate the same phone listens, and passes the messages on to the others. Returns a
 * function that stops listening.
 */
export function listenForPushes(token: string, receive: (message: string) => void): () => void {
  // Web locks exist only on localhost and over HTTPS; elsewhere each tab listens for itself.
  const { locks } = navigator as Partial<Pick<Navigator, 'locks'>>;
  const otherTabs = locks && new BroadcastChannel(`pushes ${token}`);
  if (otherTabs) otherTabs.onmessage = ({ data }) => receive(data);
  const end = new AbortController();

  /** Other tabs get the lock, and listen in turn, when this promise resolves. */
  const listen = () =>
    new Promise<void>((releaseLock) => {
      const source = new EventSource(`${sandboxOrigin}/sandbox/pushes?token=${token}`);
      source.onmessage = ({ data }) => {
        otherTabs?.postMessage(data);
        receive(data);
      };
      end.signal.addEventListener('abort', () => {
        source.close();
        releaseLock();
      });
    });
  if (locks) locks.request(`pushes ${token}`, { signal: end.signal }, listen).catch(() => undefined);
  else void listen();

  return () => {
    end.abort();
    otherTabs?.close();
  };
}
