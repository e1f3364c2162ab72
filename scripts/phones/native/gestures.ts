import { type Frame, withAncestors } from '../layout/views';

/** The gesture library's numbers for its states. */
const [NEW, BEGUN, ACTIVE, ENDED] = [0, 2, 4, 5];
const DOWN = 1;

/** The native side of the gesture library, as far as its buttons need it: they do not react to ordinary touches. */
export function gestureHandlers(tell: (event: string, given: unknown) => void) {
  const kinds = new Map<number, string>();
  const views = new Map<number, number>();
  const module = {
    install: () => true,
    createGestureHandler: (kind: string, handler: number) => void kinds.set(handler, kind),
    attachGestureHandler: (handler: number, view: number) => void views.set(handler, view),
    dropGestureHandler: (handler: number) => void views.delete(handler),
  };

  /** Presses the button that contains the touched view, if there is one. The returned function releases it. */
  function press(found: Frame, pageX: number, pageY: number): () => void {
    const handlersOf = ({ view }: Frame) =>
      [...views].filter(([, tag]) => tag === view.tag).map(([handler]) => handler);
    const button = withAncestors(found).find((frame) =>
      handlersOf(frame).some((handler) => kinds.get(handler) === 'NativeViewGestureHandler'),
    );
    if (!button) return () => {};
    const touch = { id: 0, x: pageX - button.pageX, y: pageY - button.pageY, absoluteX: pageX, absoluteY: pageY };
    const send = (kind: string, about: object) => {
      for (const handlerTag of handlersOf(button).filter((handler) => kinds.get(handler) === kind)) {
        tell('onGestureHandlerEvent', {
          handlerTag,
          numberOfTouches: 1,
          allTouches: [touch],
          changedTouches: [touch],
          ...about,
        });
      }
    };
    const change = (oldState: number, state: number) => send('NativeViewGestureHandler', { oldState, state });
    change(NEW, BEGUN);
    send('LongPressGestureHandler', { state: BEGUN, eventType: DOWN });
    change(BEGUN, ACTIVE);
    return () => change(ACTIVE, ENDED);
  }
  return { module, press };
}
