import { getPageLanguage } from './pageLanguage';

/** What a phone's system says itself, for the browser, and what only screen readers say. */
const words = {
  en: {
    refresh: 'Refresh',
    linkCopied: 'Link copied',
    textCopied: 'Copied',
    openPageSettings: 'Open the settings of this page, beside its address.',
    allowInPageSettings: 'Allow notifications there.',
    pressAgain: 'Press again to confirm.',
  },
  is: {
    refresh: 'Endurhlaða',
    linkCopied: 'Hlekkur afritaður',
    textCopied: 'Afritað',
    openPageSettings: 'Opnaðu stillingar þessarar síðu við hliðina á vefslóðinni.',
    allowInPageSettings: 'Leyfðu tilkynningar þar.',
    pressAgain: 'Ýttu aftur til að staðfesta.',
  },
  fr: {
    refresh: 'Actualiser',
    linkCopied: 'Lien copié',
    textCopied: 'Copié',
    openPageSettings: 'Ouvrez les réglages de cette page, à côté de son adresse.',
    allowInPageSettings: 'Autorisez-y les notifications.',
    pressAgain: 'Appuyez à nouveau pour confirmer.',
  },
  'zh-Hant': {
    refresh: '重新整理',
    linkCopied: '已複製連結',
    textCopied: '已複製',
    openPageSettings: '打開網址旁邊的網頁設定。',
    allowInPageSettings: '在該處允許通知。',
    pressAgain: '再按一次以確認。',
  },
  'zh-Hans': {
    refresh: '刷新',
    linkCopied: '链接已复制',
    textCopied: '已复制',
    openPageSettings: '打开网址旁边的网页设置。',
    allowInPageSettings: '在那里允许通知。',
    pressAgain: '再按一次以确认。',
  },
};

export const webWord = (word: keyof typeof words.en): string =>
  (words[getPageLanguage() as keyof typeof words] ?? words.en)[word];
