/*
 * Reads the JSON body of a request and checks its fields one by one. The readers for optional
 * fields return undefined when a field is missing or null, and a value of the wrong kind ends the
 * request with a 400 that names the field.
 */
import { Refusal } from './Refusal';
import type { SandboxContext } from './viewer';

export type Body = Record<string, unknown>;

/** The JSON object that was sent. Anything else is refused. */
export async function bodyOf(c: SandboxContext): Promise<Body> {
  const body: unknown = await c.req.json();
  if (!body || typeof body !== 'object' || Array.isArray(body)) throw new Refusal(400, 'The body is no record');
  return body as Body;
}

/**
 * An empty text, 0 and false do count as given, so their type is still checked.
 */
const isGiven = (value: unknown) => value !== undefined && value !== null;

function check(isFine: boolean, field: string, wanted: string): void {
  if (!isFine) throw new Refusal(400, `The field "${field}" has to be ${wanted}`);
}

export function textIn(body: Body, field: string): string | undefined {
  const value = body[field];
  if (!isGiven(value)) return undefined;
  check(typeof value === 'string', field, 'a text');
  return value as string;
}

/** A text that may be neither missing nor blank. */
export function neededText(body: Body, field: string): string {
  const text = textIn(body, field);
  check(Boolean(text?.trim()), field, 'a text with words in it');
  return text as string;
}

export function numberIn(body: Body, field: string): number | undefined {
  const value = body[field];
  if (!isGiven(value)) return undefined;
  // `Number.isFinite` converts nothing, so the text "2" is refused.
  check(Number.isFinite(value), field, 'a number');
  return value as number;
}

export function textsIn(body: Body, field: string): string[] | undefined {
  const value = body[field];
  if (!isGiven(value)) return undefined;
  // An empty list passes.
  check(Array.isArray(value) && value.every((one) => typeof one === 'string'), field, 'a list of texts');
  return value as string[];
}

export function recordIn(body: Body, field: string): Body | undefined {
  const value = body[field];
  if (!isGiven(value)) return undefined;
  check(typeof value === 'object' && !Array.isArray(value), field, 'a record');
  return value as Body;
}

/**
 * Unlike the optional readers, this refuses a missing field. Values are compared strictly, and 0
 * or false can be among them, but undefined cannot, as it stands for no match.
 */
export function oneOf<const Value>(body: Body, field: string, values: readonly Value[]): Value {
  const found = values.find((value) => value === body[field]);
  check(found !== undefined, field, `one of ${values.join(', ')}`);
  return found as Value;
}

/** The system of the phone, which many requests have to name. */
export const platformIn = (body: Body): 'ios' | 'android' => oneOf(body, 'platform', ['ios', 'android']);
