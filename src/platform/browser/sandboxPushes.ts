import { sandboxOrigin } from '../sandboxAddress';

/**
 * Receives the push messages that the sandbox sends to this phone. Browsers allow only a few connections to one server,
 * so of all tabs that play the same phone one listens and passes the messages on to the others. Returns a function that
 * stops listening.
 */
export function listenToSandbox(token: string, receive: (message: string) => void): () => void {
  // Web locks exist only on localhost and over HTTPS; elsewhere each tab listens for itself.
  const { locks } = navigator as Partial<Pick<Navigator, 'locks'>>;
  const tabs = locks && new BroadcastChannel(`pushes ${token}`);
  if (tabs) tabs.onmessage = ({ data }) => receive(data);
  const end = new AbortController();

  const listen = () =>
    new Promise<void>((hangUp) => {
      const line = new EventSource(`${sandboxOrigin}/sandbox/pushes?token=${token}`);
      line.onmessage = ({ data }) => {
        tabs?.postMessage(data);
        receive(data);
      };
      end.signal.addEventListener('abort', () => {
        line.close();
        hangUp();
      });
    });
  if (locks) locks.request(`pushes ${token}`, { signal: end.signal }, listen).catch(() => undefined);
  else void listen();

  return () => {
    end.abort();
    tabs?.close();
  };
}
