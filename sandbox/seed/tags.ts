/*
 * Fills the world with hashtags and with the interests that new members can choose. Each interest
 * adds its own hashtags while it is built, and the remaining ones follow from a plain list. Tastes
 * look interests up by their normalized names, so this has to run before them.
 */
import { iconAddress, pictureAddress, type Motif } from '../media/drawPicture';
import { idOf } from '../world/ids';
import type { World } from '../world/World';
import { inLanguages } from './languages';

/** What new members can choose, with the section of the explore tab and the search term that their choice opens. */
const interests: [name: string, motif: Motif, hashtags: string, explore: [sectionKey: string, searchTerm: string]][] = [
  ['Eating out|Comer fuera|Manger dehors|Mangiare fuori|Comer fora|外食|外出就餐', 'tacos', 'hawkerfinds,brunch,datenight', ['restaurants', '']],
  ['Home cooking|Cocinar en casa|Cuisine maison|Cucina di casa|Cozinha caseira|おうちごはん|家常菜', 'curry', 'weeknightdinner,onepan,tempeh', ['products', 'tempeh']],
  ['Baking|Repostería|Pâtisserie|Dolci e pane|Confeitaria|お菓子作り|烘焙', 'cake', 'veganbaking,sourdough', ['products', 'baking']],
  ['Zero waste|Residuo cero|Zéro déchet|Zero sprechi|Lixo zero|ゼロウェイスト|零浪费', 'tote', 'zerowaste,refill,upcycled', ['products', 'bag']],
  ['Fashion|Moda|Mode|Moda|Moda|ファッション|时尚', 'shirt', 'preloved,slowfashion', ['products', 'shirt']],
  ['Beauty|Belleza|Beauté|Bellezza|Beleza|美容|美容', 'tube', 'crueltyfree,shampoobar', ['products', 'soap']],
  ['Gardening|Jardinería|Jardinage|Giardinaggio|Jardinagem|園芸|园艺', 'plant', 'balconygarden,growyourown', ['products', 'seedling']],
  ['Giving back|Ayudar|Aider|Aiutare|Ajudar|支援|公益', 'portrait', 'reviewwithaview,oceanlove', ['brands', '']],
];

/** The sustainability labels of posts, which count as hashtags, too. */
const labels =
  'locallysourced,ecotakeout,organic,minorityowned,womenowned,lgbtqowned,fairtrade,ethicallymade,compostable,biodegradable,recyclable,reusable,ecopackaging,palmoilfree,localeconomy,advocacy';

/**
 * A hashtag that an interest already lists must not stand here again, or it would be added twice
 * with the same id text.
 */
const others = `vegan,ramen,laksa,oatmilk,cheeseplease,veganuary,mealprep,coffee,${labels},dimsum,dumplings,pickles,kimchi,noodles,tofutuesday,nationalbeanday,lunchbox,streetfood,soupseason,picnic,plantbased,glutenfree,highprotein,budgetmeals,studentkitchen,chocolate,curry`;

export function addTags({ hashtags, interests: table }: World): void {
  const addTag = (name: string) => hashtags.add({ _id: idOf(`hashtag/${name}`), name, image: pictureAddress('garden', name) });
  // The index gives both order and priority, counted from 1, so moving a row changes what comes
  // first.
  interests.forEach(([names, motif, tags, [sectionKey, searchTerm]], index) => {
    const name = inLanguages(names);
    // Made from the English name: 'Eating out' becomes 'eating-out'. Changing the English wording
    // therefore changes the id, the icon and the key that tastes use.
    const normalizedName = (name.en ?? '').toLowerCase().replaceAll(' ', '-');
    table.add({
      _id: idOf(`interest/${normalizedName}`), name, normalizedName, image: iconAddress(motif, normalizedName), order: index + 1,
      hashtags: tags.split(',').map((tag) => addTag(tag).name), explore: { sectionKey, searchTerm, priority: index + 1 },
    });
  });
  others.split(',').forEach(addTag);
}
