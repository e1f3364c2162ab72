// Helpers for playing the native side of a phone.

type Members = Record<PropertyKey, unknown>;

/** Whether a property is only read to find out what an object is, such as `then` for a promise. */
export const isProbe = (name: PropertyKey): boolean =>
  typeof name === 'symbol' || ['then', '$$typeof'].includes(String(name));

/** Completes an object to a mock: `answer` makes each member that is missing, by its name. */
export const playing = <Known extends object>(known: Known, answer: (name: string) => unknown): Known =>
  new Proxy(known, {
    get: (module, name) => {
      const members = module as Members;
      if (name in members || isProbe(name)) return members[name];
      return (members[name] = answer(String(name)));
    },
  });

export const soon = (): Promise<void> => Promise.resolve();

type Listener = (...given: unknown[]) => void;

export class Emitter {
  private readonly listeners = new Map<string, Set<Listener>>();

  addListener(event: string, listener: Listener) {
    const heard = this.listeners.get(event) ?? new Set();
    this.listeners.set(event, heard.add(listener));
    return { remove: () => heard.delete(listener) };
  }
  emit(event: string, ...given: unknown[]) {
    this.listeners.get(event)?.forEach((listener) => listener(...given));
  }
  removeListener() {}
  removeAllListeners() {}
  listenerCount() {
    return 0;
  }
  startObserving() {}
  stopObserving() {}
}

/** An object that lives on the native side, such as a player. */
export class SharedObject extends Emitter {
  constructor() {
    super();
    return playing(this, () => () => undefined);
  }
}
