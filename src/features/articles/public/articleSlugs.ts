const english = { equity: 'zorvela-community-equity', guide: 'how-to-write-great-reviews-on-zorvela' };

const slugs: Record<string, typeof english> = {
  es: {
    equity: 'quiero-que-seas-dueno-de-un-pedazo-de-zorvela',
    guide: 'como-crear-excelentes-resenas-en-zorvela',
  },
  it: {
    equity: 'voglio-che-tu-possieda-un-pezzo-di-zorvela-ecco-come-e-perche',
    guide: 'come-scrivere-recensioni-fantastiche-su-zorvela',
  },
  pt: {
    equity: 'quero-que-voce-seja-dono-de-um-pedaco-de-zorvela',
    guide: 'como-criar-otimas-avaliacoes-na-zorvela',
  },
};

/**
 * The slugs of the articles about owning a part of zorvela and about writing good reviews, in English where a language
 * has none of its own.
 */
export const articleSlugs = (language: string) => slugs[language] ?? english;
