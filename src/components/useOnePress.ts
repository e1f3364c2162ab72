import { useRef, useState } from 'react';

const isWork = (result: unknown): result is PromiseLike<unknown> => typeof Object(result).then === 'function';

/**
 * One press, one action: while the work that a press has begun is under way, further presses do nothing. The action has
 * to return its promise; a synchronous one is never held up.
 */
export function useOnePress(action: () => unknown): [press: () => void, isBusy: boolean] {
  const isUnderWay = useRef(false);
  const [isBusy, setIsBusy] = useState(false);

  const press = () => {
    if (isUnderWay.current) return;
    const result = action();
    if (!isWork(result)) return;
    const setUnderWay = (next: boolean) => {
      isUnderWay.current = next;
      setIsBusy(next);
    };
    setUnderWay(true);
    void Promise.resolve(result).finally(() => setUnderWay(false));
  };
  return [press, isBusy];
}
