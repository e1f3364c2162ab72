/** An illustration fills its place, unless it is told otherwise. */
export interface IllustrationProps {
  height?: number | string;
  width?: number | string;
}
