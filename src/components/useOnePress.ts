import { useRef, useState } from 'react';

const isPromise = (result: unknown): result is PromiseLike<unknown> => typeof Object(result).then === 'function';

/**
 * One press, one action: while the work that a press has begun is under way, further presses do nothing. For that,
 * the action has to return its promise. After a synchronous one, the next press counts at once.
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
