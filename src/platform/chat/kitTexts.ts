import chineseDates from 'dayjs/locale/zh';
import { enTranslations } from 'stream-chat-expo';

/** How the Chinese inbox names the day of a message. For messages of today, it shows the time ("LT"). */
const inboxCalendar = JSON.stringify({
  sameDay: 'LT',
  lastDay: '[昨天]',
  lastWeek: 'dddd',
  nextDay: '[明天]',
  nextWeek: 'dddd',
  sameElse: 'L',
});

/**
 * Texts for screen readers that the chat service's UI kit has only in English, each with a translated text of the kit
 * that can take its place.
 */
const screenReaderTexts: Partial<Record<keyof typeof enTranslations, keyof typeof enTranslations>> = {
  'a11y/Add attachment': 'Photos & Videos',
  'a11y/Close': 'Cancel',
  'a11y/Close attachments': 'Cancel',
  'a11y/Deselect image': 'Remove',
  'a11y/Deselect video': 'Remove',
  'a11y/Hide Overlay': 'Cancel',
  'a11y/Open camera': 'Take Photo',
  'a11y/Open photo picker': 'Choose Image',
  'a11y/Open video recorder': 'Video',
  'a11y/Remove attachment': 'Remove',
  'a11y/Select image': 'Choose Image',
  'a11y/Select video': 'Video',
};

/** Adds the missing texts for screen readers to the kit's texts. */
export const withScreenReaderTexts = (texts: Partial<typeof enTranslations>, isEnglish: boolean): typeof texts => ({
  ...texts,
  ...(!isEnglish &&
    Object.fromEntries(Object.entries(screenReaderTexts).map(([spoken, visible]) => [spoken, texts[visible]]))),
  // Pictures of members need no text: the name is beside them.
  'a11y/Channel with {{count}} members': ' ',
  'a11y/Direct chat with {{name}}': ' ',
  // Messages have no menu here.
  'a11y/Double tap and hold to activate contextual menu': '',
});

/** The kit's French says "vous", the app "tu". These are the kit's texts that people get to see here. */
export const frenchKit = {
  language: 'fr',
  translationsForLanguage: {
    'a11y/Delivered, sent by you': 'Distribué, envoyé par toi',
    'a11y/Double tap to open': 'Touche deux fois pour ouvrir',
    'a11y/Double tap to view thread': 'Touche deux fois pour voir le fil',
    'a11y/Message from you': 'Ton message',
    'a11y/Read, sent by you': 'Lu, envoyé par toi',
    'a11y/Sent by you': 'Envoyé par toi',
    'Allow access to your Gallery': 'Autoriser l’accès à ta galerie',
    'Error while loading, please reload/refresh': 'Erreur de chargement, réessaie',
    'Please enable access to your photos and videos so you can share them.':
      'Autorise l’accès à tes photos et vidéos pour pouvoir les partager.',
    'Reconnecting...': 'Reconnexion…',
    'Wait until all attachments have uploaded': 'Attends que toutes les photos soient envoyées',
    'You have not granted access to the photo library.': 'Tu n’as pas autorisé l’accès à la photothèque.',
    'You have not granted access to your camera': 'Tu n’as pas autorisé l’accès à ton appareil photo',
    'Take a photo and share': 'Prends une photo et partage-la',
  },
};

/** Texts of the kit that sound literal in Italian. */
export const italianKit = {
  language: 'it',
  translationsForLanguage: {
    'Reconnecting...': 'Riconnessione…',
    'Send a message': 'Scrivi un messaggio',
  },
};

/** The kit has all of the app's languages but Chinese. These are its texts that people get to see here. */
const chineseTexts: Partial<typeof enTranslations> = {
  '1 Reply': '1 条回复',
  '{{ replyCount }} Replies': '{{ replyCount }} 条回复',
  '{{count}} new messages': '{{count}} 条新消息',
  '{{count}} unread': '{{count}} 条未读',
  '{{ user }} is typing': '{{ user }} 正在输入',
  'a11y/{{count}} new messages': '{{count}} 条新消息',
  'a11y/{{count}} unread messages': '{{count}} 条未读消息',
  'a11y/{{position}} of {{count}}': '第 {{position}} 张，共 {{count}} 张',
  'a11y/Avatar of {{name}}': '{{name}}的头像',
  'a11y/Connected': '已连接',
  'a11y/Delivered': '已送达',
  'a11y/Delivered, sent by you': '由你发送，已送达',
  'a11y/Double tap to open': '轻点两下即可打开',
  'a11y/Double tap to view thread': '轻点两下即可查看回复',
  'a11y/Gallery Image': '照片',
  'a11y/Last message {{date}}': '最后一条消息：{{date}}',
  'a11y/Message from {{sender}}': '{{sender}}的消息',
  'a11y/Message from you': '你的消息',
  'a11y/New message from {{user}}': '{{user}}发来新消息',
  'a11y/Offline': '离线',
  'a11y/Read': '已读',
  'a11y/Read, sent by you': '由你发送，已读',
  'a11y/Reconnecting': '正在重新连接',
  'a11y/Scroll to bottom': '滚动到底部',
  'a11y/Scroll to bottom, {{count}} new messages': '滚动到底部，{{count}} 条新消息',
  'a11y/Send message': '发送',
  'a11y/Sending': '正在发送',
  'a11y/Sent': '已发送',
  'a11y/Sent by you': '由你发送',
  'Allow access to your Gallery': '允许访问相册',
  Cancel: '取消',
  'Choose Image': '选择照片',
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
  'Photos & Videos': '照片和视频',
  'Please enable access to your photos and videos so you can share them.': '请允许访问你的照片和视频，以便分享。',
  'Reconnecting...': '正在重新连接…',
  Remove: '移除',
  Reply: '回复',
  'Retry Upload': '重新上传',
  'Select More Photos': '选择更多照片',
  'Send a message': '发送消息',
  'Send message request failed': '消息发送失败',
  'Take Photo': '拍照',
  'This reply was deleted': '此回复已删除',
  'Unread Messages': '未读消息',
  Video: '视频',
  You: '你',
  'You have not granted access to the photo library.': '你还没有允许访问相册。',
  'timestamp/ChannelPreviewStatus': `{{ timestamp | timestampFormatter(calendar: true; calendarFormats: ${inboxCalendar}) }}`,
};

export const chineseKit = {
  language: 'zh',
  translationsForLanguage: { ...enTranslations, ...chineseTexts },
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
