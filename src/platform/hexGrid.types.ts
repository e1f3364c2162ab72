/** The H3 grid, which divides the earth into hexagons. Each has a text as its id. */
export interface HexGrid {
  /** The cell that contains a point; resolution 7 has cells of about 5 square kilometres. */
  cellOf(latitude: number, longitude: number, resolution: number): Promise<string>;
  /**
   * The centre of a cell as [latitude, longitude]. Undefined for a text that is no cell, and in browsers until the
   * library has loaded, which the first call of either function starts.
   */
  centreOf(cell: string): [latitude: number, longitude: number] | undefined;
}
