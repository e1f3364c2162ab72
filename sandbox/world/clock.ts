/** The sandbox's own time: real time, moved on at will. */
export class Clock {
  private ahead = 0;
  private plans: { time: number; happen: () => void }[] = [];

  now = (): number => Date.now() + this.ahead;

  iso = (): string => new Date(this.now()).toISOString();

  /** Lets time pass at once, so that tokens run out and a day is over. */
  pass(milliseconds: number): void {
    this.ahead += milliseconds;
  }

  /** Something that happens by itself after a while. */
  after(milliseconds: number, happen: () => void): void {
    this.plans.push({ time: this.now() + milliseconds, happen });
  }

  /** Whoever asks finds what has happened meanwhile. */
  catchUp(): void {
    const now = this.now();
    const due = this.plans.filter(({ time }) => time <= now);
    if (due.length === 0) return;
    this.plans = this.plans.filter(({ time }) => time > now);
    for (const { happen } of due) happen();
  }
}
