/** The H3 grid, which divides the earth into hexagons (cells). The id of a cell is a text. */
export interface HexGrid {
  /** The cell that contains a point; resolution 7 has cells of about 5 square kilometres. */
  cellOf(latitude: number, longitude: number, resolution: number): Promise<string>;
  /**
   * The centre of a cell; undefined for a text that is no cell. In browsers it is also undefined until the library has
   * loaded. The first call of either function starts to load it.
   */
  centreOf(cell: string): [latitude: number, longitude: number] | undefined;
}
