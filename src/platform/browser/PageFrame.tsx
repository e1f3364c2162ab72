import { useEffectEvent, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';

import type { PageReport, PageSurfaceProps } from '../pageSurface.types';

/** How long after its `load` event a page may take to send its first message. */
const FIRST_MESSAGE_MS = 500;

const frameStyle = { position: 'absolute', inset: 0, width: '100%', height: '100%', border: 0 } as const;

/**
 * Shows a page of the sandbox in a frame. First, a script in the page sends a `MessagePort`. From then on, the page and
 * the app talk through this port.
 */
export function PageFrame({ ref, url, scrollEnabled, onReport }: PageSurfaceProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const bridge = useRef<MessagePort>(null);
  const [title, setTitle] = useState('');
  const report = useEffectEvent(onReport);

  useLayoutEffect(() => {
    const connect = ({ source, origin, data, ports: [port] }: MessageEvent) => {
      if (source !== frame.current?.contentWindow || data?.bridge !== 'hello' || !port) return;
      bridge.current = port;
      setTitle(data.title);
      port.onmessage = (event: MessageEvent<PageReport>) =>
        report(event.data.kind === 'message' ? { ...event.data, url: origin } : event.data);
    };
    window.addEventListener('message', connect);
    return () => {
      window.removeEventListener('message', connect);
      bridge.current?.close();
    };
  }, []);

  useLayoutEffect(() => {
    const { current: element } = frame;
    let timer: ReturnType<typeof setTimeout>;
    // Browsers fire `load` for their own error pages, too, but those never send a message.
    const expectMessage = () => {
      timer = setTimeout(() => {
        if (!bridge.current) report({ kind: 'failed', url, description: 'The page does not answer' });
      }, FIRST_MESSAGE_MS);
    };
    element?.addEventListener('load', expectMessage);
    return () => {
      element?.removeEventListener('load', expectMessage);
      clearTimeout(timer);
    };
  }, [url]);

  useImperativeHandle(ref, () => ({ run: (command) => bridge.current?.postMessage(command) }));

  return (
    <iframe
      ref={frame}
      sandbox="allow-scripts allow-same-origin allow-forms allow-popups"
      scrolling={scrollEnabled ? 'auto' : 'no'}
      src={url}
      style={frameStyle}
      title={title}
    />
  );
}
