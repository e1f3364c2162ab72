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

/** The articles about the community's shares and about good reviews; not every language has its own. */
export const articleSlugs = (language: string) => slugs[language] ?? english;
