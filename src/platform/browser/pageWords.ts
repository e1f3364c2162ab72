/**
 * Chooses the labels of the browser's dialogs by the `lang` attribute of the page. The attribute
 * is read at every call, so a changed language shows in the next dialog that opens. English is the
 * fallback, and its type fixes the keys: a label added here must be added to every translation as
 * well.
 */
const english = {
  share: 'Share',
  copy: 'Copy',
  copied: 'Copied',
  close: 'Close',
  openPage: 'Open this page',
  noPage: 'The page could not be loaded',
};

/**
 * The whole attribute must equal a key: `fr` finds the French words, while `fr-CA` finds none and
 * gets English.
 */
const words: Record<string, typeof english> = {
  es: {
    share: 'Compartir',
    copy: 'Copiar',
    copied: 'Copiado',
    close: 'Cerrar',
    openPage: 'Abrir esta página',
    noPage: 'No se pudo cargar la página',
  },
  fr: {
    share: 'Partager',
    copy: 'Copier',
    copied: 'Copié',
    close: 'Fermer',
    openPage: 'Ouvrir cette page',
    noPage: 'La page n’a pas pu être chargée',
  },
  it: {
    share: 'Condividi',
    copy: 'Copia',
    copied: 'Copiato',
    close: 'Chiudi',
    openPage: 'Apri questa pagina',
    noPage: 'Impossibile caricare la pagina',
  },
  pt: {
    share: 'Compartilhar',
    copy: 'Copiar',
    copied: 'Copiado',
    close: 'Fechar',
    openPage: 'Abrir esta página',
    noPage: 'Não foi possível carregar a página',
  },
  ja: {
    share: 'シェア',
    copy: 'コピー',
    copied: 'コピーしました',
    close: '閉じる',
    openPage: 'このページを開く',
    noPage: 'ページを読み込めませんでした',
  },
  zh: {
    share: '分享',
    copy: '复制',
    copied: '已复制',
    close: '关闭',
    openPage: '打开此页面',
    noPage: '无法加载页面',
  },
};

/** What stands in for a phone's own sheets speaks the language of the page, as theirs speak the phone's. */
export const pageWords = () =>
  (typeof document !== 'undefined' && words[document.documentElement.lang]) || english;
