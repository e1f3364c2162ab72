import { useEffectEvent, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';

import type { PageReport, PageSurfaceProps } from '../pageSurface.types';

/** How long after its `load` event, in ms, a page may take to send its first message. */
const PATIENCE = 500;

const filling = { position: 'absolute', inset: 0, width: '100%', height: '100%', border: 0 } as const;

/**
 * Shows a page of the sandbox in a frame. Its bridge script first sends a `MessagePort`, through which the page and the
 * app talk from then on.
 */
export function PageFrame({ ref, url, scrollEnabled, onReport }: PageSurfaceProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const line = useRef<MessagePort>(null);
  const [title, setTitle] = useState('');
  const report = useEffectEvent(onReport);

  useLayoutEffect(() => {
    const greet = ({ source, origin, data, ports: [port] }: MessageEvent) => {
      if (source !== frame.current?.contentWindow || data?.bridge !== 'hello' || !port) return;
      line.current = port;
      setTitle(data.title);
      port.onmessage = (event: MessageEvent<PageReport>) =>
        report(event.data.kind === 'message' ? { ...event.data, url: origin } : event.data);
    };
    window.addEventListener('message', greet);
    return () => {
      window.removeEventListener('message', greet);
      line.current?.close();
    };
  }, []);

  useLayoutEffect(() => {
    const { current: element } = frame;
    let timer: ReturnType<typeof setTimeout>;
    // Browsers fire `load` for their own error pages, too, but those never send a message.
    const listen = () => {
      timer = setTimeout(() => {
        if (!line.current) report({ kind: 'failed', url, description: 'The page does not answer' });
      }, PATIENCE);
    };
    element?.addEventListener('load', listen);
    return () => {
      element?.removeEventListener('load', listen);
      clearTimeout(timer);
    };
  }, [url]);

  useImperativeHandle(ref, () => ({ run: (command) => line.current?.postMessage(command) }));

  return (
    <iframe
      ref={frame}
      sandbox="allow-scripts allow-same-origin allow-forms allow-popups"
      scrolling={scrollEnabled ? 'auto' : 'no'}
      src={url}
      style={filling}
      title={title}
    />
  );
}
