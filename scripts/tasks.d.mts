export const root: string;
export const webBuild: string;
export const quietExpo: Record<string, string>;
export function bin(name: string): string;
export function run(
  command: string,
  args: string[],
  options?: { collect?: boolean; env?: Record<string, string> },
): Promise<{ ok: boolean; output: string }>;
