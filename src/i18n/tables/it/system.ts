import type { Copy } from '../../copy';

export const errorBugSection: Copy['errorBugSection'] = {
  title: 'An unexpected error occurred',
  text: 'Restart the app',
  message: "\nOh no! Thanks for helping us find a bug. It's been sent to our team for debugging.\n",
};

export const forceUpdate: Copy['forceUpdate'] = {
  updateButton: 'UPDATE',
  title: 'There is a new version of zorvela!',
};

export const webview: Copy['webview'] = {
  error: {
    message: 'Problem connecting',
    details: 'Check your internet connection and try again',
    tryAgain: 'Try again',
  },
};
