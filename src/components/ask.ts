import { dialogs } from '@/platform/dialogs';

interface Question {
  title: string;
  message?: string;
  no: string;
  yes: string;
}

/** Asks a question, and resolves to true if the answer is `yes`. */
export const ask = ({ title, message, no, yes }: Question): Promise<boolean> =>
  new Promise((answer) =>
    dialogs.alert(title, message, [
      { text: no, style: 'cancel', onPress: () => answer(false) },
      { text: yes, onPress: () => answer(true) },
    ]),
  );
