/*
 * Gives the Spanish text for app-wide interruptions: an unexpected crash, a required update and a
 * failed web page.
 */
import type { Copy } from '../../copy';

/**
 * The newlines around message are spacing kept in the text itself, so trimming it alters the
 * layout.
 */
export const errorBugSection: Copy['errorBugSection'] = {
  title: 'Se produjo un error inesperado',
  text: 'Reiniciar la app',
  message: '\n¡Uy! Gracias por ayudarnos a encontrar un error. Nuestro equipo ya lo recibió y lo va a corregir.\n',
};

export const forceUpdate: Copy['forceUpdate'] = {
  updateButton: 'ACTUALIZAR',
  title: '¡Hay una nueva versión de zorvela!',
};

export const webview: Copy['webview'] = {
  error: {
    message: 'Problema de conexión',
    details: 'Revisa tu conexión a internet e inténtalo de nuevo',
    tryAgain: 'Reintentar',
  },
};
