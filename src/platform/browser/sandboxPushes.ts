import { sandboxOrigin } from '../sandboxAddress';

/**
 * Hears what the sandbox sends to this phone. A browser keeps few connections to one server and a page that
 * listens holds one of them, so of all tabs that are the same phone one listens and tells the others.
 * Answers how to hang up.
 */
export function listenToSandbox(token: string, receive: (message: string) => void): () => void {
  // Browsers lock only for their own machine; elsewhere each tab listens for itself.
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
