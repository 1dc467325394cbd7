/** What a phone's system says itself, for the browser: in the language that the page is set to. */
const words = {
  en: { refresh: 'Refresh', linkCopied: 'Link copied' },
  is: { refresh: 'Endurhlaða', linkCopied: 'Hlekkur afritaður' },
  fr: { refresh: 'Actualiser', linkCopied: 'Lien copié' },
  'zh-Hant': { refresh: '重新整理', linkCopied: '已複製連結' },
  'zh-Hans': { refresh: '刷新', linkCopied: '链接已复制' },
};

export const webWord = (word: keyof typeof words.en): string =>
  (words[document.documentElement.lang as keyof typeof words] ?? words.en)[word];
