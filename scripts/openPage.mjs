// Opens an address in the browser, if this machine has a desktop and a browser. Otherwise it does nothing.
import { spawn } from 'node:child_process';

// It names this script, and `xdg-open` would start it again.
delete process.env.BROWSER;
if (process.env.DISPLAY || process.env.WAYLAND_DISPLAY)
  spawn('xdg-open', process.argv.slice(2), { stdio: 'ignore' }).on('error', () => {});
