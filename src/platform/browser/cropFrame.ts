interface Size {
  width: number;
  height: number;
}

/** Where a picture lies behind the frame, in pixels of the screen, and how much it is enlarged. */
export interface Placement {
  x: number;
  y: number;
  scale: number;
}

export const MAXIMUM_ZOOM = 5;

const clamp = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most);

/** The scale at which a picture just fills the frame. */
export const fillingScale = (picture: Size, frame: Size): number =>
  Math.max(frame.width / picture.width, frame.height / picture.height);

/** The nearest placement without an empty corner in the frame. */
export function placeInside(picture: Size, frame: Size, { x, y, scale }: Placement): Placement {
  const least = fillingScale(picture, frame);
  const allowed = clamp(scale, least, least * MAXIMUM_ZOOM);
  return {
    scale: allowed,
    x: clamp(x, frame.width - picture.width * allowed, 0),
    y: clamp(y, frame.height - picture.height * allowed, 0),
  };
}

export function centred(picture: Size, frame: Size): Placement {
  const scale = fillingScale(picture, frame);
  return {
    scale,
    x: (frame.width - picture.width * scale) / 2,
    y: (frame.height - picture.height * scale) / 2,
  };
}

/** Enlarges the picture around a point of the frame: the spot of the picture at that point stays there. */
export function zoomAround(before: Placement, scale: number, point: { x: number; y: number }): Placement {
  const growth = scale / before.scale;
  return { scale, x: point.x - (point.x - before.x) * growth, y: point.y - (point.y - before.y) * growth };
}
