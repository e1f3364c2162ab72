/*
 * Japanese wording for crashes, required updates and web pages that fail to load.
 */
import type { Copy } from '../../copy';

/**
 * text labels the restart action, while message is the explanation, padded by newlines.
 */
export const errorBugSection: Copy['errorBugSection'] = {
  title: '予期しないエラーが発生しました',
  text: 'アプリを再起動',
  message: '\nおっと！バグを見つけてくれてありがとうございます。内容は開発チームに送りました。\n',
};

export const forceUpdate: Copy['forceUpdate'] = {
  updateButton: '更新する',
  title: 'ゾルヴェラの新しいバージョンがあります！',
};

export const webview: Copy['webview'] = {
  error: {
    message: '接続できませんでした',
    details: 'インターネット接続を確認して、もう一度お試しください',
    tryAgain: 'もう一度試す',
  },
};
