/** The sandbox's own time: real time, moved on at will. */
export class Clock {
  private ahead = 0;

  now = (): number => Date.now() + this.ahead;

  iso = (): string => new Date(this.now()).toISOString();

  /** Lets time pass at once, so that tokens run out and a day is over. */
  pass(milliseconds: number): void {
    this.ahead += milliseconds;
  }
}
