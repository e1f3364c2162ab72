/** Makes the clock settable, as people may set that of a phone. The returned function moves it by some hours. */
export function settableClock(): (hours: number) => void {
  const { Date: RealDate } = globalThis;
  let ahead = 0;
  const now = () => RealDate.now() + ahead;
  globalThis.Date = new Proxy(RealDate, {
    construct: (_, given, target) => Reflect.construct(RealDate, given.length ? given : [now()], target),
    get: (date, name) => (name === 'now' ? now : Reflect.get(date, name)),
  });
  return (hours) => void (ahead += hours * 3_600_000);
}
