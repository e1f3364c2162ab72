import { useEffect, useState } from 'react';

/** The value as it was a frame ago: what shows a press at once takes the new one, what is long to draw takes this. */
export function useFrameLater<Value>(value: Value): Value {
  const [earlier, setEarlier] = useState(value);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    // The frame itself is drawn after its callbacks.
    const frame = requestAnimationFrame(() => {
      timer = setTimeout(() => setEarlier(value));
    });
    return () => {
      cancelAnimationFrame(frame);
      clearTimeout(timer);
    };
  }, [value]);
  return earlier;
}
