/*
 * Gives the Italian texts for interruptions that affect the whole app: a crash, a required update
 * and a web page that fails to load.
 */
import type { Copy } from '../../copy';

/**
 * message begins and ends with a line break, which sets it apart from the text around it; trimming
 * the string would lose that spacing.
 */
export const errorBugSection: Copy['errorBugSection'] = {
  title: 'Qualcosa è andato storto',
  text: "Riavvia l'app",
  message: "\nOh no! Grazie: ci hai aiutato a trovare un errore. L'abbiamo già segnalato al nostro team, che lo sistemerà.\n",
};

export const forceUpdate: Copy['forceUpdate'] = {
  updateButton: 'AGGIORNA',
  title: "C'è una nuova versione di zorvela!",
};

export const webview: Copy['webview'] = {
  error: {
    message: 'Problema di connessione',
    details: 'Controlla la connessione a internet e riprova',
    tryAgain: 'Riprova',
  },
};
