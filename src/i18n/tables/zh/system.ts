/*
 * Holds the Chinese texts for moments when the app itself gets in the way: a crash, a required
 * update, or a web page that does not load.
 */
import type { Copy } from '../../copy';

export const errorBugSection: Copy['errorBugSection'] = {
  title: '出了点意外',
  text: '重启应用',
  message: '\n哎呀！谢谢你帮我们发现了一个问题，我们的团队已经收到，正在排查。\n',
};

export const forceUpdate: Copy['forceUpdate'] = {
  updateButton: '立即更新',
  title: 'zorvela 有新版本啦！',
};

export const webview: Copy['webview'] = {
  error: {
    message: '连接不上',
    details: '请检查网络连接，然后再试一次',
    tryAgain: '重试',
  },
};
