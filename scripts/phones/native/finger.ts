import { middleOf, viewAt } from '../layout/viewAt';
import { type Frame, isInput, isScroller, isWide, type View, withAncestors } from '../layout/views';
import type { Renderer } from './renderer';

export type Step =
  /** Presses the control with this text, label for screen readers or test id. */
  | { press: string }
  /** Types into the field that was pressed last, or the first one. */
  | { type: string }
  /** Scrolls the largest list down by this many points. */
  | { scroll: number }
  /** Waits this many seconds. */
  | { wait: number }
  /** Opens the phone's keyboard. */
  | { keyboard: true }
  /** Moves the phone's clock by this many hours, forward or back. */
  | { clock: number }
  /** Puts another app in front for this many seconds. */
  | { away: number };

interface Phone {
  renderer: Renderer;
  width: number;
  height: number;
  /** Updates what follows a scrolled list, such as a moving header. */
  follow(view: View, name: string, event: object): void;
  /** Begins a touch for the gesture library. The returned function ends it. */
  hold(found: Frame, x: number, y: number): () => void;
  tell(event: string, given: unknown): void;
  wait(ms: number): Promise<void>;
  now(): number;
  setClock(hours: number): void;
}

const KEYBOARD_HEIGHT = 300;

const wordsOf = ({ viewName, props, children }: View): string =>
  viewName === 'RCTRawText' ? (props.text ?? '') : children.map(wordsOf).join('');

/** Does on the screen what a person does with a finger. */
export function finger({ renderer, width, height, follow, hold, tell, wait, now, setClock }: Phone) {
  let field: View | undefined;

  /** The last view with this text, label or test id that a finger can reach. */
  function find(wanted: string) {
    const fits = ({ view, props }: Frame) =>
      [props.accessibilityLabel, props.testID, props.placeholder].includes(wanted) ||
      (view.viewName === 'RCTText' && wordsOf(view).trim() === wanted);
    const reached = [...renderer.frames.values()].filter(fits).flatMap((frame) => {
      const found = viewAt(renderer, middleOf(frame));
      return found && (withAncestors(found).includes(frame) || withAncestors(frame).includes(found))
        ? [{ frame, found }]
        : [];
    });
    return reached.at(-1);
  }

  async function press(wanted: string): Promise<void> {
    let last = find(wanted);
    // A busy machine may still be drawing it.
    for (let tries = 0; !last && tries < 50; tries += 1) {
      await wait(200);
      last = find(wanted);
    }
    if (!last) throw new Error(`There is no "${wanted}" to press`);
    const [x, y] = middleOf(last.frame);
    const { view, pageX, pageY } = last.found;
    const touch = () => ({
      identifier: 0,
      pageX: x,
      pageY: y,
      locationX: x - pageX,
      locationY: y - pageY,
      target: view.tag,
      timestamp: now(),
    });
    const down = touch();
    renderer.dispatch(view, 'topTouchStart', {
      ...down,
      touches: [down],
      changedTouches: [down],
      targetTouches: [down],
    });
    const release = hold(last.found, x, y);
    await wait(60);
    release();
    const up = touch();
    renderer.dispatch(view, 'topTouchEnd', { ...up, touches: [], changedTouches: [up], targetTouches: [] });
    if (isInput(view)) field = view;
  }

  function type(text: string): void {
    const into = field ?? [...renderer.frames.values()].find(({ view }) => isInput(view))?.view;
    if (!into) throw new Error('There is no field to type into');
    renderer.dispatch(into, 'topFocus', { eventCount: 0 });
    const eventCount = 1 + Number(into.props.mostRecentEventCount ?? 0);
    renderer.dispatch(into, 'topChange', { text, selection: { start: text.length, end: text.length }, eventCount });
  }

  async function scroll(distance: number): Promise<void> {
    const frames = [...renderer.frames.values()];
    const sideways = new Set(frames.filter(isWide).map(({ parent }) => parent));
    const lists = frames.filter((frame) => isScroller(frame.view) && !sideways.has(frame));
    const seen = lists.filter(
      ({ pageX, pageY, view }) => pageX >= 0 && pageX < width && pageY < height && isInFront(view),
    );
    const list = seen.sort((a, b) => b.width * b.height - a.width * a.height)[0];
    if (!list) throw new Error('There is no list to scroll');
    const { view } = list;
    const from = renderer.scrolled.get(view.tag) ?? 0;
    const steps = Math.max(5, Math.ceil(Math.abs(distance) / 100));
    for (let step = 1; step <= steps; step++) {
      follow(view, 'onScroll', renderer.scroll(view, from + (distance * step) / steps) ?? {});
      await wait(50);
    }
  }
  /** Whether a list is in front. */
  function isInFront(list: View): boolean {
    const frame = renderer.frames.get(list.tag);
    const found = frame && viewAt(renderer, middleOf(frame));
    return !!found && withAncestors(found).some(({ view }) => view === list);
  }

  function openKeyboard(): void {
    const end = { screenX: 0, screenY: height - KEYBOARD_HEIGHT, width, height: KEYBOARD_HEIGHT };
    for (const event of ['keyboardWillShow', 'keyboardDidShow', 'keyboardWillChangeFrame']) {
      tell(event, {
        startCoordinates: { ...end, screenY: height },
        endCoordinates: end,
        duration: 100,
        easing: 'keyboard',
      });
    }
    renderer.keyboard = KEYBOARD_HEIGHT;
  }

  return async (step: Step): Promise<void> => {
    if ('press' in step) await press(step.press);
    else if ('type' in step) type(step.type);
    else if ('scroll' in step) await scroll(step.scroll);
    else if ('wait' in step) await wait(step.wait * 1000);
    else if ('clock' in step) setClock(step.clock);
    else if ('away' in step) {
      tell('appStateDidChange', { app_state: 'background' });
      await wait(step.away * 1000);
      tell('appStateDidChange', { app_state: 'active' });
    } else openKeyboard();
  };
}
