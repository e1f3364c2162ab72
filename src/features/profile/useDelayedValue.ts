import { useEffect, useState } from 'react';

/** Returns the value one frame late. Slow components use this, so that the others can show a press at once. */
export function useDelayedValue<Value>(value: Value): Value {
  const [delayed, setDelayed] = useState(value);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    // The callback runs before the frame is drawn, the timeout after it.
    const frame = requestAnimationFrame(() => {
      timer = setTimeout(() => setDelayed(value));
    });
    return () => {
      cancelAnimationFrame(frame);
      clearTimeout(timer);
    };
  }, [value]);
  return delayed;
}
