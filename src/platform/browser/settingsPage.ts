/*
 * Shows a dialog with a drop-down list for each permission, in which its status can be read and
 * changed. The dialog holds no status of its own: it asks each row when it is built, and passes a
 * new choice to the row at once. The button therefore only closes the dialog, and there is nothing
 * to save or undo.
 */
import type { PermissionStatus } from '../notificationPermission.types';
import { openAbovePage } from './openAbovePage';

/**
 * `get` is called while the dialog is built, so a status that changes elsewhere afterwards does
 * not appear in an open dialog.
 */
export interface PermissionRow {
  name: string;
  get(): PermissionStatus;
  set(status: PermissionStatus): void;
}

/**
 * The options appear in this order. The compiler does not notice if a status is left out: a row
 * with that status would then show the first option, `granted`.
 */
const statuses: PermissionStatus[] = ['granted', 'limited', 'denied', 'blocked', 'unavailable'];

const css = `
  dialog.settings { border: 0; padding: 20px; width: min(340px, calc(100vw - 32px)); box-sizing: border-box;
    max-height: calc(100vh - 48px); border-radius: 16px; color: #212121;
    font: 14px/1.4 Montserrat-Regular, system-ui, sans-serif; }
  dialog.settings::backdrop { background: rgb(33 33 33 / 45%); }
  dialog.settings h2 { margin: 0 0 8px; font: 600 17px/1.3 Montserrat-SemiBold, system-ui, sans-serif; }
  dialog.settings label { display: flex; align-items: center; justify-content: space-between; gap: 12px;
    min-height: 48px; border-bottom: 1px solid #eeeeee; }
  dialog.settings select { min-height: 44px; border: 0; background: none; color: #616161; font: inherit; }
  dialog.settings button { width: 100%; min-height: 48px; margin-top: 12px; border: 0; border-radius: 24px;
    background: #f9642d; color: #fff; font: 600 15px/1.3 Montserrat-SemiBold, system-ui, sans-serif; cursor: pointer; }
  dialog.settings :focus-visible { outline: 2px solid #2979ff; outline-offset: 2px; }
`;

/** The rows of every settings page that was opened, for tests, which have no page to show it on. */
export const openedSettings: string[][] = [];

/** Stands in for the phone's settings, where people change what the app is allowed to do. */
export function showSettingsPage(rows: PermissionRow[]): void {
  // This comes before the check for a document, since tests without one read the list.
  openedSettings.push(rows.map(({ name }) => name));
  if (typeof document === 'undefined') return;

  const dialog = document.createElement('dialog');
  dialog.className = 'settings';
  // Inside a form with the method `dialog`, the button closes the dialog without a listener. Only
  // constants go into this markup; the names of the rows are appended as text below.
  dialog.innerHTML = `<style>${css}</style><form method="dialog"><h2>Settings of the phone</h2><div></div><button>OK</button></form>`;
  const list = dialog.querySelector('div');
  for (const row of rows) {
    const label = document.createElement('label');
    const select = document.createElement('select');
    for (const status of statuses) select.add(new Option(status, status, false, status === row.get()));
    select.addEventListener('change', () => row.set(select.value as PermissionStatus));
    label.append(row.name, select);
    list?.append(label);
  }
  // Every call builds a new dialog, so a closed one must leave the page, or they would pile up.
  dialog.addEventListener('close', () => dialog.remove());
  openAbovePage(dialog);
}
