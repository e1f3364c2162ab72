import { useRef, useState } from 'react';

const isPromise = (result: unknown): result is PromiseLike<unknown> => typeof Object(result).then === 'function';

/**
 * One press, one action: if `action` returns a promise, further presses do nothing until that settles. After a
 * synchronous action, the next press counts at once.
 */
export function useOnePress(action: () => unknown): [press: () => void, isBusy: boolean] {
  const isUnderWay = useRef(false);
  const [isBusy, setIsBusy] = useState(false);

  const press = () => {
    if (isUnderWay.current) return;
    const result = action();
    if (!isPromise(result)) return;
    const setUnderWay = (next: boolean) => {
      isUnderWay.current = next;
      setIsBusy(next);
    };
    setUnderWay(true);
    void Promise.resolve(result).finally(() => setUnderWay(false));
  };
  return [press, isBusy];
}
