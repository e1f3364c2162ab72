const codes = ['en', 'es', 'fr', 'it', 'pt', 'ja', 'zh'] as const;

/** "Soup|Sopa|..." as a record by language code, in the order above. */
export const inLanguages = (texts: string): Record<string, string> => {
  const parts = texts.split('|');
  return Object.fromEntries(codes.map((code, index) => [code, parts[index] ?? parts[0] ?? '']));
};
