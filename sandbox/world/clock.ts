/** The sandbox's own time: real time, which can be moved forward. */
export class Clock {
  private ahead = 0;
  private plans: { time: number; happen: () => void }[] = [];

  now = (): number => Date.now() + this.ahead;

  iso = (): string => new Date(this.now()).toISOString();

  /** Moves the time forward, so that tokens expire or a day ends. */
  pass(milliseconds: number): void {
    this.ahead += milliseconds;
  }

  /** Plans something that happens by itself later. */
  after(milliseconds: number, happen: () => void): void {
    this.plans.push({ time: this.now() + milliseconds, happen });
  }

  /** Called before each request: lets everything happen that was due since the last one. */
  catchUp(): void {
    const now = this.now();
    const due = this.plans.filter(({ time }) => time <= now);
    if (due.length === 0) return;
    this.plans = this.plans.filter(({ time }) => time > now);
    for (const { happen } of due) happen();
  }
}
