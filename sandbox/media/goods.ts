/*
 * Draws packaged products and other goods as SVG fragments on the same board of 1080 by 1080 as
 * the dishes, most of them with the picture's name on them. `drawPicture` passes the generator and
 * the words; a function picks colours, paints its shape over a shadow, and adds an ingredient as a
 * picture and the words through `label`. The shapes have fixed coordinates, so what differs
 * between two names is colours, ingredients and text. Here too the order of the random calls
 * decides the result.
 */
import type { Chance } from './chance';
import { allIngredients, place, ring } from './ingredients';

/**
 * The words go into the markup as they are, so they must not contain "<" or "&". `wordsOf` leaves
 * only unaccented letters, digits and spaces.
 */
type Motif = (chance: Chance, words: string) => string;

/**
 * Dark enough for text on the pale labels; also used for caps, handles and covers.
 */
const inks = ['#2F5D62', '#B5452C', '#3D4C9C', '#6E8B2F', '#8A3F6B', '#C7791C'] as const;

/** The name on the label, at most three lines, each as large as its room allows. */
function label(words: string, x: number, y: number, size: number, colour: string): string {
  // Empty words still give one empty line, whose size is `size`, as 560 / 0 is infinite and `min`
  // drops it.
  const lines: string[] = [];
  for (const word of words.split(' ')) {
    const last = lines.at(-1);
    // The new space isn't counted, so a joined line has at most 11 characters. "Red Miso Paste"
    // becomes "Red Miso" and "Paste", since 8 + 5 is too long. A single longer word is never
    // broken.
    if (last !== undefined && (last + word).length < 11) lines[lines.length - 1] = `${last} ${word}`;
    else lines.push(word);
  }
  // Words beyond the third line are dropped. At size 62 a line of 8 letters keeps 62, as 560 / 8
  // is 70, while one of 14 shrinks to 40. The distance between lines follows `size` and not the
  // shrunken letters, and `y` is the baseline of the first line.
  return lines
    .slice(0, 3)
    .map(
      (line, index) =>
        `<text x="${x}" y="${y + index * size * 1.15}" font-family="Montserrat, Verdana, sans-serif" font-weight="700" font-size="${Math.min(size, Math.round(560 / line.length))}" text-anchor="middle" fill="${colour}">${line}</text>`,
    )
    .join('');
}

/**
 * For goods that stand upright, with their foot near 890; `bar` and `wheel` lie lower and wider
 * and bring their own.
 */
const ground = '<ellipse cx="540" cy="900" rx="330" ry="44" fill="#000" opacity=".14"/>';

/**
 * A ring of radius 0 with one item puts the ingredient in the board's middle, hence the offsets
 * from 540: the carton's 555, 470 becomes 15, -70. `some` is used instead of `pick` because `ring`
 * takes a list.
 */
const emblem = (chance: Chance, x: number, y: number, size = 1.5) =>
  place(ring(chance, chance.some(allIngredients, 1), 0, 1, size), x - 540, y - 540);

const jar: Motif = (chance, words) =>
  `${ground}<rect x="330" y="180" width="420" height="110" rx="26" fill="${chance.pick(['#C9A15B', '#3B3B3B', '#D9D4C8'])}"/>
<rect x="290" y="276" width="500" height="620" rx="92" fill="${chance.pick(['#E7B04B', '#B96A3B', '#A9BF5A', '#C94F4F', '#F0DDB8'])}"/>
<rect x="290" y="450" width="500" height="310" fill="#FFFDF6"/>${emblem(chance, 540, 530, 1.1)}${label(words, 540, 640, 62, chance.pick(inks))}
<path d="M344 360V850" stroke="#fff" stroke-width="22" opacity=".4" stroke-linecap="round"/>`;

const bottle: Motif = (chance, words) => {
  // Used only once, but picked before the cap's colour. Moved into the template, it would be
  // picked after it, and existing bottles would change.
  const glass = chance.pick(['#FDF8EA', '#3F6B4F', '#E9C7A0', '#7A4A2E', '#F4B9A7']);
  return `${ground}<rect x="462" y="110" width="156" height="90" rx="20" fill="${chance.pick(inks)}"/><path d="M474 190H606V330c0 60 124 90 124 210V860c0 40-380 40-380 0V540c0-120 124-150 124-210Z" fill="${glass}"/>
<rect x="350" y="520" width="380" height="280" fill="#FFFDF6"/>${emblem(chance, 540, 590, 1)}${label(words, 540, 690, 56, chance.pick(inks))}
<path d="M392 560V850" stroke="#fff" stroke-width="18" opacity=".45" stroke-linecap="round"/>`;
};

/**
 * The front reaches from 340 to 770, so circle, emblem and words are centred on 555 instead of
 * 540.
 */
const carton: Motif = (chance, words) => {
  const colour = chance.pick(['#F6C453', '#8FC1B5', '#F29C85', '#B9C96A', '#A8B8E8']);
  return `${ground}<path d="M340 300 420 150H690L770 300V890H340Z" fill="${colour}"/><path d="M340 300H770L690 150H420Z" fill="#fff" opacity=".4"/><rect x="420" y="120" width="270" height="44" rx="10" fill="${colour}"/>
<circle cx="555" cy="470" r="120" fill="#FFFDF6"/>${emblem(chance, 555, 470, 1.7)}${label(words, 555, 690, 56, '#26332E')}<path d="M690 150 770 300V890" fill="none" stroke="#000" stroke-width="6" opacity=".08"/>`;
};

const bag: Motif = (chance, words) => {
  // Kept for the words as well, which thus have the colour of the bag around the pale panel.
  const colour = chance.pick(['#3F5E5A', '#D9A441', '#A04A34', '#5E6FA8', '#7E9A3C']);
  return `${ground}<path d="M270 170H810L840 880c0 24-600 24-600 0Z" fill="${colour}"/><path d="M270 170H810l4 70H266Z" fill="#fff" opacity=".28"/>
<path d="M320 420C440 360 640 360 760 420V740C640 790 440 790 320 740Z" fill="#FFFBEF"/>${emblem(chance, 540, 480, 1.35)}${label(words, 540, 610, 56, colour)}`;
};

const bar: Motif = (chance, words) => {
  const colour = chance.pick(['#5A3424', '#C0304A', '#2F5D62', '#D98A2B', '#54408F']);
  // Emblem and words are placed as if the bar lay level, and the group then turns everything by 14
  // degrees around the middle. The shadow stays outside the group and therefore level.
  return `<ellipse cx="556" cy="760" rx="440" ry="60" fill="#000" opacity=".14"/><g transform="rotate(-14 540 540)"><path d="M110 380l40 20-40 20 40 20-40 20 40 20-40 20 40 20-40 20 40 20-40 20 40 20-40 20 40 20-40 20v40H970V380Z" fill="${colour}"/><rect x="210" y="410" width="680" height="250" rx="24" fill="#FFFAEE"/>${emblem(chance, 320, 535, 1.5)}${label(words, 630, 520, 62, colour)}</g>`;
};

const tube: Motif = (chance, words) => {
  const colour = chance.pick(['#F7D9CF', '#CFE6DA', '#E6DDF3', '#F8E7B5']);
  return `${ground}<path d="M340 130H740L690 780H390Z" fill="${colour}"/><rect x="330" y="110" width="420" height="40" rx="8" fill="#fff"/><rect x="392" y="776" width="296" height="120" rx="22" fill="${chance.pick(inks)}"/>
${emblem(chance, 540, 330, 1.5)}${label(words, 540, 500, 46, '#3A3A3A')}`;
};

/**
 * The only random part is the garnish. The words are centred on 390, to the left of the cut that
 * begins at 540.
 */
const wheel: Motif = (chance, words) =>
  `<ellipse cx="540" cy="800" rx="430" ry="70" fill="#000" opacity=".14"/><ellipse cx="540" cy="740" rx="420" ry="110" fill="#B98A52"/><path d="M180 480V660c0 130 720 130 720 0V480Z" fill="#F3E3B9"/><ellipse cx="540" cy="480" rx="360" ry="120" fill="#FFF7DF"/>
<path d="M540 480 840 548V720L540 600Z" fill="#F9EDC8"/><path d="M540 480 900 480C900 520 880 540 840 548Z" fill="#E2CB92"/>${place(ring(chance, ['leaf', 'berries'], 40, 3, 0.8), -120, -76)}${label(words, 390, 670, 48, '#7A5A2A')}`;

const tote: Motif = (chance, words) => {
  const colour = chance.pick(['#EFE4CC', '#F7B7A3', '#BFD8D2', '#E9D27C']);
  // The handles end at 380, below the upper edge at 360, and come before the bag, which covers
  // their ends.
  return `${ground}<path d="M380 380C380 60 700 60 700 380" stroke="${chance.pick(inks)}" stroke-width="34" fill="none"/><path d="M230 360H850L820 890c0 20-560 20-560 0Z" fill="${colour}"/>
${emblem(chance, 540, 530, 2.2)}${label(words, 540, 730, 52, '#2B3A36')}`;
};

const book: Motif = (chance, words) => {
  // One pick for cover and title; the jar picks its ink separately because its label has a colour
  // of its own.
  const colour = chance.pick(inks);
  return `${ground}<path d="M270 170H770c30 0 40 14 40 40V860H310c-40 0-40-20-40-60Z" fill="${colour}"/><path d="M300 820H810V880H310c-50 0-50-60-10-60Z" fill="#FDF6E3"/><rect x="330" y="230" width="420" height="500" rx="14" fill="#FFFBF0"/>
${emblem(chance, 540, 350, 1.8)}${label(words, 540, 540, 54, colour)}`;
};

/**
 * The collar repeats the neckline's curve from the first path, so the two must be changed
 * together.
 */
const shirt: Motif = (chance, words) =>
  `${ground}<path d="M390 190c60 70 240 70 300 0l200 110-80 190-90-40V890H360V450l-90 40-80-190Z" fill="${chance.pick(['#FDFBF5', '#F2C14E', '#8FB8A8', '#E58A73'])}"/><path d="M390 190c60 70 240 70 300 0" stroke="#000" stroke-opacity=".12" stroke-width="16" fill="none"/>
${emblem(chance, 540, 470, 1.9)}${label(words, 540, 640, 44, '#2B3A36')}`;

const plant: Motif = (chance) => {
  const leaves = Array.from({ length: 9 }, (_, index) => {
    // From -80 to 80 in steps of 20. The same number bends the leaf, turns it around its foot at
    // 540, 600 and lowers the outer tips: the middle one starts from 170, the outermost from 250.
    const turn = -80 + index * 20;
    return `<path d="M540 600C${480 + turn} 420 520 300 540 ${170 + Math.abs(turn)}C580 300 600 430 540 600Z" fill="${index % 2 ? '#4E9A4A' : '#6DB35B'}" transform="rotate(${turn} 540 600)"/>`;
  }).join('');
  // The pot follows the leaves in order to hide their common foot, 10 below its edge.
  return `${ground}${leaves}<path d="M350 590H730L680 880c-4 24-276 24-280 0Z" fill="${chance.pick(['#C96F4A', '#E3D7C3', '#3F6B78'])}"/><rect x="330" y="560" width="420" height="70" rx="20" fill="#000" opacity=".12"/>`;
};

/**
 * `drawPicture` spreads these after `food` and before `scenes`, so a key that occurs twice is
 * taken from the later group.
 */
export const goods = { jar, bottle, carton, bag, bar, tube, wheel, tote, book, shirt, plant };
