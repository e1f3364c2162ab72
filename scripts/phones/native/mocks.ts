// Helpers for simulating the native side of a phone.

type Members = Record<PropertyKey, unknown>;

/** Whether a property is only read to find out what an object is, such as `then` for a promise. */
export const isProbe = (name: PropertyKey): boolean =>
  typeof name === 'symbol' || ['then', '$$typeof'].includes(String(name));

/** Adds the missing members to an object: `create` makes each by its name, when it is first read. */
export const mock = <Known extends object>(known: Known, create: (name: string) => unknown): Known =>
  new Proxy(known, {
    get: (module, name) => {
      const members = module as Members;
      if (name in members || isProbe(name)) return members[name];
      return (members[name] = create(String(name)));
    },
  });

export const asyncNoop = (): Promise<void> => Promise.resolve();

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
    return mock(this, () => () => undefined);
  }
}
