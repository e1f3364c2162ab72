import type { HideSplash, KeepSplash } from './splash.types';

const FADE_MS = 300;

/** In browsers, the splash screen stays until something removes it. */
export const keepSplash: KeepSplash = () => {};

/** The splash screen is part of the HTML page, so that it shows before any code has loaded. */
export const hideSplash: HideSplash = ({ fade = false } = {}) => {
  const cover = typeof document === 'undefined' ? null : document.getElementById('splash');
  if (!cover) return;
  if (!fade) {
    cover.remove();
    return;
  }
  cover.style.transition = `opacity ${FADE_MS}ms`;
  cover.style.opacity = '0';
  setTimeout(() => cover.remove(), FADE_MS);
};
