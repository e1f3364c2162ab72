/** Unpredictable values, good enough for secrets. */
export interface Random {
  /** UUID version 4. */
  uuid(): string;
  bytes(count: number): Uint8Array;
}
