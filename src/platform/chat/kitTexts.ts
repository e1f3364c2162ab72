import chineseDates from 'dayjs/locale/zh';
import { enTranslations } from 'stream-chat-expo';

const calendar = (time: string) =>
  JSON.stringify({
    sameDay: time,
    lastDay: '[昨天]',
    lastWeek: 'dddd',
    nextDay: '[明天]',
    nextWeek: 'dddd',
    sameElse: 'L',
  });

/** The kit speaks French to strangers, and the app to friends. These are its words that people come across here. */
export const frenchKit = {
  language: 'fr',
  translationsForLanguage: {
    'Allow access to your Gallery': 'Autoriser l’accès à ta galerie',
    'Error while loading, please reload/refresh': 'Erreur de chargement, réessaie',
    'Please enable access to your photos and videos so you can share them.':
      'Autorise l’accès à tes photos et vidéos pour pouvoir les partager.',
    'Wait until all attachments have uploaded': 'Attends que toutes les photos soient envoyées',
    'You have not granted access to the photo library.': 'Tu n’as pas autorisé l’accès à la photothèque.',
    'You have not granted access to your camera': 'Tu n’as pas autorisé l’accès à ton appareil photo',
    'Take a photo and share': 'Prends une photo et partage-la',
  },
};

/** The kit speaks all of the app's languages but Chinese. These are its words that people come across here. */
const texts: Partial<typeof enTranslations> = {
  '1 Reply': '1 条回复',
  '{{ replyCount }} Replies': '{{ replyCount }} 条回复',
  '{{count}} new messages': '{{count}} 条新消息',
  '{{count}} unread': '{{count}} 条未读',
  '{{ user }} is typing': '{{ user }} 正在输入',
  'Allow access to your Gallery': '允许访问相册',
  Cancel: '取消',
  'Change in Settings': '在设置中更改',
  'Device gallery permissions is used to take photos or videos.': '需要相册权限才能选择照片或视频。',
  'Empty message...': '空消息…',
  'Error loading channel list...': '无法加载对话列表…',
  'Error loading messages for this channel...': '无法加载此对话的消息…',
  'Error while loading, please reload/refresh': '加载出错，请重试',
  'Error uploading attachment': '无法上传附件',
  'File too large': '文件过大',
  "Let's start chatting!": '开始聊天吧！',
  'Loading channels...': '正在加载对话…',
  'Loading messages...': '正在加载消息…',
  'Loading...': '正在加载…',
  'Message deleted': '消息已删除',
  'Message failed to send': '消息发送失败',
  'Network error': '网络错误',
  'No conversations yet': '还没有对话',
  'No messages yet': '还没有消息',
  'Nothing yet...': '暂无内容…',
  Offline: '离线',
  'Open Settings': '打开设置',
  Photo: '照片',
  'Please enable access to your photos and videos so you can share them.': '请允许访问你的照片和视频，以便分享。',
  'Reconnecting...': '正在重新连接…',
  Reply: '回复',
  'Retry Upload': '重新上传',
  'Select More Photos': '选择更多照片',
  'Send a message': '发送消息',
  'Send message request failed': '消息发送失败',
  'This reply was deleted': '此回复已删除',
  'Unread Messages': '未读消息',
  Video: '视频',
  You: '你',
  'You have not granted access to the photo library.': '你还没有允许访问相册。',
  'timestamp/ChannelPreviewStatus': `{{ timestamp | timestampFormatter(calendar: true; calendarFormats: ${calendar('LT')}) }}`,
};

export const chineseKit = {
  language: 'zh',
  translationsForLanguage: { ...enTranslations, ...texts },
  dayjsLocaleConfigForLanguage: {
    ...chineseDates,
    calendar: {
      sameDay: '[今天]',
      lastDay: '[昨天]',
      lastWeek: 'dddd',
      nextDay: '[明天]',
      nextWeek: 'dddd',
      sameElse: 'L',
    },
  },
};
