/*
 * Gives the French wording for situations that interrupt normal use: an unexpected error, a
 * required update and a web page that fails to load.
 */
import type { Copy } from '../../copy';

/**
 * text is the restart action, while message carries the explanation. The line breaks at both ends
 * of message add space around it, so trimming the string would change the layout.
 */
export const errorBugSection: Copy['errorBugSection'] = {
  title: 'Une erreur inattendue s’est produite',
  text: 'Redémarrer l’appli',
  message: '\nOh non ! Merci de nous aider à trouver un bug. Notre équipe l’a reçu et s’en occupe.\n',
};

/**
 * Offers no wording for postponing, so updating is the only action it can label. The capitals are
 * in the string itself and do not depend on styling.
 */
export const forceUpdate: Copy['forceUpdate'] = {
  updateButton: 'METTRE À JOUR',
  title: 'Une nouvelle version de zorvela est là !',
};

export const webview: Copy['webview'] = {
  error: {
    message: 'Problème de connexion',
    details: 'Vérifie ta connexion internet et réessaie',
    tryAgain: 'Réessayer',
  },
};
