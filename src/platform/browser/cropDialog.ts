/*
 * Lets a person choose a part of a picture in a dialog above the page. `showCropDialog` opens it
 * with its controls disabled, waits for the picture, and hands it to `followGestures`. There,
 * pointers, wheel, arrow keys and slider all change one shared `placement`, which is turned into
 * pixels of the file at the end. Both waits race against cancelling, and the dialog is removed
 * however they end.
 */
import type { CropRequest } from '../crop.types';
import { centred, fillingScale, MAXIMUM_ZOOM, type Placement, placeInside, zoomAround } from './cropFrame';
import { openAbovePage } from './openAbovePage';

/**
 * Two rules carry the gestures: `touch-action: none` stops the browser from taking a drag for
 * scrolling, and `transform-origin: 0 0` makes the placement's x and y the picture's top left
 * corner.
 */
const css = `
  dialog.crop { position: fixed; inset: 0; width: 100%; height: 100%; max-width: none; max-height: none; margin: 0;
    border: 0; padding: 0; box-sizing: border-box; background: #212121; color: #fff;
    font: 600 15px/1.3 Montserrat-SemiBold, system-ui, sans-serif; }
  dialog.crop[open] { display: flex; flex-direction: column; animation: crop-in 180ms ease-out; }
  @keyframes crop-in { from { opacity: 0; transform: translateY(24px); } }
  @media (prefers-reduced-motion: reduce) { dialog.crop[open] { animation: none; } }
  dialog.crop header { display: grid; grid-template-columns: minmax(max-content, 1fr) auto minmax(max-content, 1fr); align-items: center; gap: 4px; padding: 4px 8px; }
  dialog.crop h2 { margin: 0; font: inherit; font-size: 16px; text-align: center; }
  dialog.crop button { min-width: 72px; min-height: 48px; padding: 0 12px; border: 0; border-radius: 24px;
    background: none; color: #fff; font: inherit; cursor: pointer; }
  dialog.crop button.cancel { justify-self: start; text-align: left; font-family: Montserrat-Regular, system-ui, sans-serif; font-weight: 400; }
  dialog.crop button.done { justify-self: end; background: #f9642d; min-height: 44px; }
  dialog.crop :disabled { opacity: .5; cursor: default; }
  dialog.crop .table { flex: 1; min-height: 0; display: flex; align-items: center; justify-content: center; overflow: hidden;
    container-type: size; }
  dialog.crop .frame { position: relative; width: min(100cqw - 32px, 100cqh - 32px, 560px); touch-action: none;
    cursor: grab; user-select: none; }
  dialog.crop .frame:active { cursor: grabbing; }
  dialog.crop .frame img { position: absolute; top: 0; left: 0; max-width: none; transform-origin: 0 0; pointer-events: none;
    will-change: transform; background: #fff; }
  dialog.crop .frame::after { content: ''; position: absolute; inset: 0; box-shadow: 0 0 0 100vmax rgb(33 33 33 / 72%);
    border: 2px solid #fff; border-radius: 2px; pointer-events: none; background:
      linear-gradient(90deg, transparent calc(33.33% - 1px), #fff5 0 33.33%, transparent 0 calc(66.66% - 1px), #fff5 0 66.66%, transparent 0),
      linear-gradient(transparent calc(33.33% - 1px), #fff5 0 33.33%, transparent 0 calc(66.66% - 1px), #fff5 0 66.66%, transparent 0); }
  dialog.crop .waiting::before { content: ''; position: absolute; inset: calc(50% - 14px); width: 28px; height: 28px;
    box-sizing: border-box; border: 3px solid #fff; border-top-color: transparent; border-radius: 50%;
    animation: crop-wait 800ms linear infinite; }
  @keyframes crop-wait { to { transform: rotate(1turn); } }
  dialog.crop input { width: min(320px, calc(100% - 64px)); height: 44px; margin: 8px auto 24px; accent-color: #f9642d; cursor: pointer; }
  dialog.crop :focus-visible { outline: 2px solid #ff8b62; outline-offset: 2px; }
`;

/** How far an arrow key moves the picture, in pixels. */
const STEP = 16;

/**
 * The arrows move the picture, not the frame: the right arrow shifts the picture to the right.
 */
const arrows: Record<string, [x: number, y: number]> = {
  ArrowLeft: [-STEP, 0],
  ArrowRight: [STEP, 0],
  ArrowUp: [0, -STEP],
  ArrowDown: [0, STEP],
};

/**
 * Throws where `querySelector` would return null, so a selector that no longer fits the markup
 * fails when the dialog opens.
 */
function find<Found extends HTMLElement>(dialog: HTMLElement, selector: string): Found {
  const found = dialog.querySelector<Found>(selector);
  if (!found) throw new Error(`The crop dialog has no ${selector}`);
  return found;
}

/** A part of the picture, in the pixels of the picture's file. */
interface Part {
  /**
   * These can be fractions, since nothing rounds the placement or the scale.
   */
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Opens the dialog with an empty frame. */
function openDialog({ width, height, texts }: CropRequest) {
  const dialog = document.createElement('dialog');
  dialog.className = 'crop';
  // The markup has no text from the request. The texts are set below as text content and
  // attributes, so a character such as < in them is not read as markup.
  dialog.innerHTML = `<style>${css}</style>
    <header><button class="cancel"></button><h2></h2><button class="done" disabled></button></header>
    <div class="table"><div class="frame waiting" tabindex="0" role="group"></div></div>
    <input type="range" min="0" max="100" value="0" disabled>`;
  const frame = find(dialog, '.frame');
  const zoom = find<HTMLInputElement>(dialog, 'input');
  const cancel = find(dialog, '.cancel');
  const done = find<HTMLButtonElement>(dialog, '.done');
  find(dialog, 'h2').textContent = texts.title;
  dialog.setAttribute('aria-label', texts.title);
  frame.setAttribute('aria-label', texts.title);
  zoom.setAttribute('aria-label', 'zoom');
  cancel.textContent = texts.cancel;
  done.textContent = texts.done;
  // Only the ratio counts here: 400 by 300 gives the same frame as 800 by 600, and the CSS sets
  // its width.
  frame.style.aspectRatio = `${width} / ${height}`;

  /** Resolves with true when the person cancels. */
  const cancelled = new Promise<true>((resolve) => {
    // May be called more than once, as a promise ignores every call after the first.
    const close = () => resolve(true);
    cancel.addEventListener('click', close);
    dialog.addEventListener('cancel', close);
    openAbovePage(dialog, close);
  });
  // With the focus on the frame, the arrow keys work without a click first.
  frame.focus({ preventScroll: true });
  // Cannot resolve before the picture is there, because a disabled button gets no clicks.
  const confirmed = new Promise<false>((resolve) => done.addEventListener('click', () => resolve(false)));
  return { dialog, frame, zoom, done, cancelled, confirmed };
}

/** Lets the person move and enlarge the picture behind the frame. */
function followGestures(picture: HTMLImageElement, frame: HTMLElement, zoom: HTMLInputElement) {
  // The natural size is known only once the picture has loaded, so this function has to be called
  // after `decode`.
  const size = { width: picture.naturalWidth, height: picture.naturalHeight };
  const frameSize = () => ({ width: frame.clientWidth, height: frame.clientHeight });
  let placement = centred(size, frameSize());

  function movePicture(next: Placement) {
    const frameNow = frameSize();
    // Stores the result of `placeInside`, not the requested placement, so the next gesture starts
    // from what is shown.
    placement = placeInside(size, frameNow, next);
    picture.style.transform = `translate(${placement.x}px, ${placement.y}px) scale(${placement.scale})`;
    const enlargement = placement.scale / fillingScale(size, frameNow);
    // The slider is logarithmic, so that each step enlarges the picture by the same factor.
    zoom.value = String((Math.log(enlargement) / Math.log(MAXIMUM_ZOOM)) * 100);
  }
  const frameCentre = () => ({ x: frame.clientWidth / 2, y: frame.clientHeight / 2 });
  const zoomTo = (scale: number, point = frameCentre()) => movePicture(zoomAround(placement, scale, point));
  movePicture(placement);

  // One finger moves the picture, two also enlarge it.
  const fingers = new Map<number, { x: number; y: number }>();
  // Returns 0 with fewer than two fingers, which the move listener takes as no pinch.
  const fingerDistance = () => {
    const [first, second] = [...fingers.values()];
    return first && second ? Math.hypot(first.x - second.x, first.y - second.y) : 0;
  };
  const pointIn = ({ clientX, clientY }: MouseEvent) => {
    const { left, top } = frame.getBoundingClientRect();
    return { x: clientX - left, y: clientY - top };
  };
  frame.addEventListener('pointerdown', (event) => {
    // The capture keeps events coming when the finger leaves the frame, so its release is noticed
    // there, too, and removes it from `fingers`.
    frame.setPointerCapture(event.pointerId);
    fingers.set(event.pointerId, pointIn(event));
  });
  frame.addEventListener('pointermove', (event) => {
    const before = fingers.get(event.pointerId);
    // A mouse also sends moves while no button is pressed.
    if (!before) return;
    const now = pointIn(event);
    // Has to be measured before the new position is stored, or both distances would be equal and a
    // pinch would have no effect.
    const distanceBefore = fingerDistance();
    fingers.set(event.pointerId, now);
    // Each of two fingers moves the picture half as far, so that both together move it once.
    const share = 1 / fingers.size;
    movePicture({
      ...placement,
      x: placement.x + (now.x - before.x) * share,
      y: placement.y + (now.y - before.y) * share,
    });
    // Fingers that go from 100 to 150 pixels apart enlarge the picture 1.5 times. The check also
    // prevents a division by zero.
    if (distanceBefore) zoomTo((placement.scale * fingerDistance()) / distanceBefore, now);
  });
  for (const end of ['pointerup', 'pointercancel'] as const) {
    frame.addEventListener(end, ({ pointerId }) => fingers.delete(pointerId));
  }
  frame.addEventListener('wheel', (event) => {
    event.preventDefault();
    // Scrolling up by 100 multiplies the scale by about 1.28, and scrolling down by 100 divides it
    // by the same factor.
    zoomTo(placement.scale * Math.exp(-event.deltaY / 400), pointIn(event));
  });
  frame.addEventListener('keydown', (event) => {
    const [x, y] = arrows[event.key] ?? [];
    // Other keys keep their usual effect, so Tab still leaves the frame.
    if (x === undefined || y === undefined) return;
    event.preventDefault();
    movePicture({ ...placement, x: placement.x + x, y: placement.y + y });
  });
  // Reverses the formula in `movePicture`: 0 is the filling scale, 100 is `MAXIMUM_ZOOM` times
  // that, and 50 its square root times that. Setting the slider from code fires no `input` event,
  // so the two do not loop.
  zoom.addEventListener('input', () =>
    zoomTo(fillingScale(size, frameSize()) * MAXIMUM_ZOOM ** (Number(zoom.value) / 100)),
  );
  // Fits the same placement to the frame's new size, for example after the window was resized.
  const resizeObserver = new ResizeObserver(() => movePicture(placement));
  resizeObserver.observe(frame);

  return {
    chosenPart(): Part {
      const { x, y, scale } = placement;
      const { width, height } = frameSize();
      // The offset is in pixels of the frame, so dividing by the scale gives pixels of the file.
      // With x -50, y -20, scale 0.5 and a frame of 300 by 200, the part starts at (100, 40) and
      // measures 600 by 400.
      return { x: -x / scale, y: -y / scale, width: width / scale, height: height / scale };
    },
    stop: () => resizeObserver.disconnect(),
  };
}

/** Shows a picture behind a frame. Resolves with the part that the person has chosen, or null when they cancel. */
export async function showCropDialog(request: CropRequest): Promise<(Part & { picture: HTMLImageElement }) | null> {
  const { dialog, frame, zoom, done, cancelled, confirmed } = openDialog(request);
  try {
    const picture = new Image();
    // Has to come before `src`. A canvas could not be read back after drawing a picture from
    // another origin that was loaded without it.
    picture.crossOrigin = 'anonymous';
    picture.alt = '';
    picture.draggable = false;
    picture.src = request.path;
    // `decode` resolves with undefined, so only cancelling gives true. If the picture cannot be
    // loaded, the error reaches the caller once the dialog is removed.
    const isCancelledEarly = await Promise.race([cancelled, picture.decode()]);
    if (isCancelledEarly) return null;

    frame.append(picture);
    frame.classList.remove('waiting');
    done.disabled = false;
    zoom.disabled = false;
    const { chosenPart, stop } = followGestures(picture, frame, zoom);
    const isCancelled = await Promise.race([cancelled, confirmed]);
    stop();
    // The part is computed before `finally` closes the dialog. Afterwards the frame would measure
    // 0 by 0.
    return isCancelled ? null : { picture, ...chosenPart() };
  } finally {
    dialog.close();
    dialog.remove();
  }
}
