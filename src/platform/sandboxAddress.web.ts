function findSandbox(): string {
  if (typeof document === 'undefined') return 'http://sandbox.test';
  const { hostname, origin } = window.location;
  // The sandbox serves the exported app itself.
  return __DEV__ ? `http://${hostname}:${process.env.EXPO_PUBLIC_SANDBOX_PORT || 4400}` : origin;
}

/** Where the sandbox answers, without a closing "/". */
export const sandboxOrigin: string = findSandbox();
