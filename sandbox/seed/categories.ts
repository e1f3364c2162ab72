/*
 * Fills the category table from two lists of translated names and finds the way back up through
 * it. Each text holds one name per language between bars, and the English one becomes the title
 * and the seed of the id. Links run downwards only, from a row to the ids in its `children`, so
 * children are added before the row that holds them. `categoryPath` searches those same links
 * backwards to climb from a subcategory to the top.
 */
import { FOOD_CATEGORY_ID } from '@/platform/sandboxDefaults';

import { idOf } from '../world/ids';
import type { World } from '../world/World';
import { inLanguages } from './languages';

/**
 * The order of the languages between the bars is the same in each text here and in `products`. A
 * change to a translation leaves the id alone, while a change to the first name gives the category
 * a new id.
 */
const cuisines = [
  'American|Americana|Américaine|Americana|Americana|アメリカ料理|美国菜',
  'Brazilian|Brasileña|Brésilienne|Brasiliana|Brasileira|ブラジル料理|巴西菜',
  'Cafe|Cafetería|Café|Caffetteria|Cafeteria|カフェ|咖啡馆',
  'Chinese|China|Chinoise|Cinese|Chinesa|中華料理|中国菜',
  'French|Francesa|Française|Francese|Francesa|フランス料理|法国菜',
  'German|Alemana|Allemande|Tedesca|Alemã|ドイツ料理|德国菜',
  'Indian|India|Indienne|Indiana|Indiana|インド料理|印度菜',
  'Indonesian|Indonesia|Indonésienne|Indonesiana|Indonésia|インドネシア料理|印尼菜',
  'Italian|Italiana|Italienne|Italiana|Italiana|イタリア料理|意大利菜',
  'Japanese|Japonesa|Japonaise|Giapponese|Japonesa|日本料理|日本菜',
  'Malaysian|Malasia|Malaisienne|Malese|Malaia|マレーシア料理|马来西亚菜',
  'Mediterranean|Mediterránea|Méditerranéenne|Mediterranea|Mediterrânea|地中海料理|地中海菜',
  'Mexican|Mexicana|Mexicaine|Messicana|Mexicana|メキシコ料理|墨西哥菜',
  'Middle Eastern|Oriente Medio|Moyen-orientale|Mediorientale|Oriente Médio|中東料理|中东菜',
  'Thai|Tailandesa|Thaïlandaise|Tailandese|Tailandesa|タイ料理|泰国菜',
  'Vietnamese|Vietnamita|Vietnamienne|Vietnamita|Vietnamita|ベトナム料理|越南菜',
];

/** Three levels; a subcategory belongs to the category above it. */
const products: Record<string, Record<string, string[]>> = {
  'food|Alimentación|Alimentation|Alimentari|Alimentos|食品|食品': {
    'Drinks|Bebidas|Boissons|Bevande|Bebidas|飲みもの|饮料': [
      'Plant milk|Bebidas vegetales|Laits végétaux|Bevande vegetali|Bebidas vegetais|植物性ミルク|植物奶',
      'Coffee & tea|Café y té|Café et thé|Caffè e tè|Café e chá|コーヒー・お茶|咖啡与茶',
    ],
    'Dairy-free|Sin lácteos|Sans produits laitiers|Senza latticini|Sem laticínios|乳製品不使用|无乳制品': [
      'Cheese|Queso|Fromage|Formaggio|Queijo|チーズ|奶酪',
      'Yoghurt|Yogur|Yaourt|Yogurt|Iogurte|ヨーグルト|酸奶',
    ],
    'Pantry|Despensa|Épicerie|Dispensa|Despensa|常備食品|储藏食品': [
      'Spreads|Para untar|Tartinables|Creme spalmabili|Pastas para barrar|スプレッド|涂抹酱',
      'Sauces & pastes|Salsas y pastas|Sauces et pâtes|Salse e paste|Molhos e pastas|ソース・ペースト|酱料',
    ],
    'Protein|Proteína|Protéines|Proteine|Proteínas|たんぱく質|蛋白质': [
      'Tempeh & tofu|Tempeh y tofu|Tempeh et tofu|Tempeh e tofu|Tempeh e tofu|テンペ・豆腐|天贝与豆腐',
      'Plant-based meat|Carne vegetal|Viande végétale|Carne vegetale|Carne vegetal|植物性ミート|植物肉',
    ],
    'Snacks|Aperitivos|En-cas|Spuntini|Petiscos|おやつ|零食': [
      'Chocolate|Chocolate|Chocolat|Cioccolato|Chocolate|チョコレート|巧克力',
    ],
  },
  'beauty & care|Belleza y cuidado|Beauté et soins|Bellezza e cura|Beleza e cuidados|美容・ケア|美容护理': {
    'Body|Cuerpo|Corps|Corpo|Corpo|ボディ|身体': [
      'Soap & shampoo|Jabón y champú|Savon et shampoing|Sapone e shampoo|Sabonete e champô|石けん・シャンプー|皂与洗发水',
      'Skin care|Cuidado de la piel|Soins de la peau|Cura della pelle|Cuidados da pele|スキンケア|护肤',
      'Teeth|Dientes|Dents|Denti|Dentes|オーラルケア|牙齿护理',
    ],
  },
  'fashion|Moda|Mode|Moda|Moda|ファッション|时尚': {
    'Clothes & bags|Ropa y bolsos|Vêtements et sacs|Abbigliamento e borse|Roupas e bolsas|服・バッグ|服装与包': [
      'Shirts|Camisetas|T-shirts|Magliette|Camisetas|Tシャツ|T恤',
      'Bags|Bolsos|Sacs|Borse|Bolsas|バッグ|包',
    ],
  },
  'household|Hogar|Maison|Casa|Casa|日用品|家居': {
    'Kitchen & cleaning|Cocina y limpieza|Cuisine et ménage|Cucina e pulizia|Cozinha e limpeza|キッチン・掃除|厨房与清洁': [
      'Cleaning|Limpieza|Nettoyage|Pulizia|Limpeza|掃除用品|清洁用品',
      'Storage|Conservación|Conservation|Conservazione|Conservação|保存用品|收纳保鲜',
    ],
    'Garden|Jardín|Jardin|Giardino|Jardim|ガーデン|花园': [
      'Plants & seeds|Plantas y semillas|Plantes et graines|Piante e semi|Plantas e sementes|苗・種|植物与种子',
    ],
  },
};

export function addCategories({ categories }: World): void {
  // Returns the id of the new row, so that a call can stand directly in the `children` of the
  // level above.
  const add = (texts: string, type: string, children: string[] = []) => {
    const label = inLanguages(texts);
    const title = label.en ?? '';
    // The top category for food takes its id from the platform defaults, and `draftsOf` compares
    // products with that same constant. The test is for the exact title `food`, so another
    // spelling would get an ordinary id. For the rest, the type is not part of the seed: two
    // categories of different types must not share an English title.
    const _id = title === 'food' ? FOOD_CATEGORY_ID : idOf(`category/${title}`);
    return categories.add({ _id, title, type, label, children })._id;
  };
  for (const texts of cuisines) add(texts, 'cuisine');
  for (const [top, middle] of Object.entries(products)) {
    // Arguments are evaluated first, so the leaves are in the table before their category. For
    // `Pantry`, `Spreads` and `Sauces & pastes` are added, then `Pantry` with their two ids, and
    // `food` comes last with the ids of its five categories.
    const children = Object.entries(middle).map(([texts, leaves]) =>
      add(texts, 'category', leaves.map((leaf) => add(leaf, 'subcategory'))),
    );
    add(top, 'brandCategory', children);
  }
}

/** The path from the top of the product tree down to the subcategory of this title. */
export function categoryPath({ categories }: World, title: string): string[] {
  const path: string[] = [];
  // Cuisines stand outside the tree, so one with the same title must not be taken as the start. If
  // no row matches, the loop does not run and the path is empty.
  let category = categories.find((row) => row.title === title && row.type !== 'cuisine');
  while (category) {
    const { _id } = category;
    // Each parent goes in front of what was found before. `Plants & seeds` comes first, then
    // `Garden` before it, then `household`, which gives three ids from top to bottom.
    path.unshift(_id);
    // Climbs to the row that lists this id as a child. The loop ends at a row that nobody lists,
    // so the links must never form a circle.
    category = categories.find((row) => row.children.includes(_id));
  }
  return path;
}
