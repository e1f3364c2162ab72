import { demoMember } from '../../sandbox/seed/people';
import { startServer } from '../../sandbox/server';
import { buildBundle, type System } from './buildBundle';
import { buildEngine } from './layout/buildEngine';
import { screens } from './screens';
import { type Order, type PhoneSettings, type Report, startPhone } from './startPhone';

interface PhoneOptions {
  /** Whether nobody is logged in; the member "robin" by default. */
  isVisitor?: boolean;
  /** Such as "ja". */
  language?: string;
  size?: { width: number; height: number };
  /** The address that opens the app. */
  link?: string;
  message?: object;
  storage?: PhoneSettings['storage'];
}

/** Starts a sandbox for simulated phones. `start` then starts a phone that uses it. */
export async function startPhones() {
  const { address, sandbox, close } = await startServer({ port: 0 });
  const engine = buildEngine();
  const bundles = new Map<System, Promise<string>>();
  const bundleOf = (system: System) => {
    const built = bundles.get(system) ?? buildBundle(system);
    bundles.set(system, built);
    return built;
  };
  const { username } = demoMember;
  async function start(
    system: System,
    { isVisitor, language = 'en', size, link, message, storage }: PhoneOptions = {},
  ) {
    const member: Record<string, string> = isVisitor ? {} : { username, token: sandbox.tokenOf(username) };
    return startPhone({
      system,
      bundle: await bundleOf(system),
      engine: await engine,
      sandbox: address,
      link,
      message,
      storage,
      language,
      stored: { isSignUpSeen: 'true', language, ...member },
      screen: { ...screens[system], ...size },
    });
  }
  return {
    address,
    sandbox,
    close,
    start,
    /** Starts a phone for a single order, which may leave something behind on the phone, such as a draft. */
    async askNewPhone(order: Order, system: System, options?: PhoneOptions): Promise<Report> {
      const phone = await start(system, options);
      return phone.ask(order).finally(phone.close);
    },
  };
}

export type Phones = Awaited<ReturnType<typeof startPhones>>;
