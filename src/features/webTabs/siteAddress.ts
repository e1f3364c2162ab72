import { config } from '@/app/config';

/** The address of a page of the web site. Parameters without a value are left out. */
export function siteAddress(path: string, parameters: Record<string, string | number | boolean | undefined>): URL {
  const address = new URL(path, config.app.webRootURL);
  for (const [name, value] of Object.entries(parameters)) if (value) address.searchParams.append(name, String(value));
  return address;
}
