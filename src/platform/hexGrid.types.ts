/** The H3 grid: the earth in hexagons, each with a text as its name. */
export interface HexGrid {
  /** The cell that holds a point; resolution 7 has cells of about 5 square kilometres. */
  cellOf(latitude: number, longitude: number, resolution: number): Promise<string>;
  /**
   * The middle of a cell as [latitude, longitude]. Undefined for a text that is no cell, and in browsers until the
   * library has loaded, which the first call of either function starts.
   */
  centreOf(cell: string): [latitude: number, longitude: number] | undefined;
}
