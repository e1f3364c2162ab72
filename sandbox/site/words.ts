/*
 * Holds the labels of the tab pages in each language and picks the table for a page. The English
 * table sets the shape that all translations must have, so a page can read any label without a
 * fallback of its own. wordsIn chooses whole tables by own keys: "fr" gives the French one, while
 * "en" and an unknown code such as "xx" give English. It returns the shared object and no copy, so
 * callers must only read it.
 */
import type { LanguageCode } from '@/app/constants/languageCodes';

/**
 * A key added here is demanded of every translation by the compiler, and one removed here becomes
 * an error there. The keys from food to npo are also the category names in marketplacePage, which
 * looks up its chips by them, so both have to be renamed together. This table stands apart from
 * the others because it is the fallback.
 */
const english = {
  explore: 'Explore',
  map: 'Map',
  marketplace: 'Marketplace',
  search: 'Search',
  near: 'Show what is near me',
  closer: 'Closer',
  farther: 'Farther away',
  nothing: 'Nothing found',
  all: 'All',
  restaurants: 'Restaurants',
  dishes: 'Dishes',
  products: 'Products',
  brands: 'Brands',
  collections: 'Lists',
  articles: 'Articles',
  hashtags: 'Hashtags',
  users: 'Members',
  food: 'Food',
  homeGarden: 'Home & garden',
  fashion: 'Fashion',
  booksArt: 'Books & art',
  beautyCare: 'Beauty & care',
  npo: 'Good causes',
  sold: 'Sold',
  give: 'Give what you like',
  sell: 'Sell something of yours',
};

/**
 * The values have the type string, not the literal English texts, because the table is not
 * declared "as const". That is what lets the translations differ while their keys must match.
 */
export type Words = typeof english;

/**
 * English is excluded because wordsIn falls back to it. A language added to LanguageCode does not
 * compile until it has a complete table here. The routes of the tab pages accept two small letters
 * as the language, so a key in another form, such as "pt-BR", would not be reached through them.
 */
const translations: Record<Exclude<LanguageCode, 'en'>, Words> = {
  es: {
    explore: 'Explorar', map: 'Mapa', marketplace: 'Mercado', search: 'Buscar', near: 'Mostrar lo que está cerca', closer: 'Acercar', farther: 'Alejar', nothing: 'No hay resultados',
    all: 'Todo', restaurants: 'Restaurantes', dishes: 'Platos', products: 'Productos', brands: 'Marcas', collections: 'Listas', articles: 'Artículos', hashtags: 'Hashtags', users: 'Miembros',
    food: 'Comida', homeGarden: 'Casa y jardín', fashion: 'Moda', booksArt: 'Libros y arte', beautyCare: 'Belleza y cuidado', npo: 'Buenas causas', sold: 'Vendido', give: 'Da lo que quieras', sell: 'Vende algo tuyo',
  },
  fr: {
    explore: 'Explorer', map: 'Carte', marketplace: 'Marché', search: 'Rechercher', near: 'Montrer ce qui est près de moi', closer: 'Zoom avant', farther: 'Zoom arrière', nothing: 'Aucun résultat',
    all: 'Tout', restaurants: 'Restaurants', dishes: 'Plats', products: 'Produits', brands: 'Marques', collections: 'Listes', articles: 'Articles', hashtags: 'Hashtags', users: 'Membres',
    food: 'Alimentation', homeGarden: 'Maison et jardin', fashion: 'Mode', booksArt: 'Livres et art', beautyCare: 'Beauté et soins', npo: 'Bonnes causes', sold: 'Vendu', give: 'Prix libre', sell: 'Vends quelque chose',
  },
  it: {
    explore: 'Esplora', map: 'Mappa', marketplace: 'Mercato', search: 'Cerca', near: 'Mostra cosa c’è qui vicino', closer: 'Avvicina', farther: 'Allontana', nothing: 'Nessun risultato',
    all: 'Tutto', restaurants: 'Ristoranti', dishes: 'Piatti', products: 'Prodotti', brands: 'Marchi', collections: 'Liste', articles: 'Articoli', hashtags: 'Hashtag', users: 'Membri',
    food: 'Cibo', homeGarden: 'Casa e giardino', fashion: 'Moda', booksArt: 'Libri e arte', beautyCare: 'Bellezza e cura', npo: 'Buone cause', sold: 'Venduto', give: 'Dona quanto vuoi', sell: 'Vendi qualcosa di tuo',
  },
  pt: {
    explore: 'Explorar', map: 'Mapa', marketplace: 'Mercado', search: 'Pesquisar', near: 'Mostrar o que está perto', closer: 'Aproximar', farther: 'Afastar', nothing: 'Nada encontrado',
    all: 'Tudo', restaurants: 'Restaurantes', dishes: 'Pratos', products: 'Produtos', brands: 'Marcas', collections: 'Listas', articles: 'Artigos', hashtags: 'Hashtags', users: 'Membros',
    food: 'Comida', homeGarden: 'Casa e jardim', fashion: 'Moda', booksArt: 'Livros e arte', beautyCare: 'Beleza e cuidado', npo: 'Boas causas', sold: 'Vendido', give: 'Dê o que quiser', sell: 'Venda algo seu',
  },
  ja: {
    explore: '見つける', map: '地図', marketplace: 'マーケット', search: '検索', near: '現在地の近くを表示', closer: '拡大', farther: '縮小', nothing: '見つかりませんでした',
    all: 'すべて', restaurants: 'レストラン', dishes: '料理', products: '商品', brands: 'ブランド', collections: 'リスト', articles: '記事', hashtags: 'ハッシュタグ', users: 'メンバー',
    food: '食品', homeGarden: '家と庭', fashion: 'ファッション', booksArt: '本とアート', beautyCare: '美容とケア', npo: '支援活動', sold: '売り切れ', give: 'お好きな金額で', sell: '出品する',
  },
  zh: {
    explore: '探索', map: '地图', marketplace: '市集', search: '搜索', near: '显示我附近的内容', closer: '放大', farther: '缩小', nothing: '没有找到结果',
    all: '全部', restaurants: '餐厅', dishes: '菜品', products: '产品', brands: '品牌', collections: '清单', articles: '文章', hashtags: '话题', users: '成员',
    food: '食品', homeGarden: '家居与园艺', fashion: '时尚', booksArt: '图书与艺术', beautyCare: '美容与护理', npo: '公益', sold: '已售出', give: '随心捐助', sell: '发布商品',
  },
};

/** The texts on the pages of the tabs, in English where there is no translation. */
export const wordsIn = (language: string): Words =>
  Object.hasOwn(translations, language) ? translations[language as keyof typeof translations] : english;
