export interface DialogButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
}

export interface DialogOptions {
  /** Whether the dialog also closes without a choice (back button, a tap outside); false when absent. */
  cancelable?: boolean;
}

export interface Dialogs {
  /** Shows the system's own message box. Without `buttons`, it has an "OK" button. */
  alert(title: string, message?: string, buttons?: DialogButton[], options?: DialogOptions): void;
  dismissKeyboard(): void;
}
