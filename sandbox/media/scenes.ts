/*
 * Paints pictures as SVG markup on a square of 1080 by 1080. All motifs but the stamp draw colours
 * or variants from `chance`, and each returns a string of shapes ordered from back to front, since
 * SVG paints later shapes over earlier ones. The caller supplies the enclosing `svg` element. The
 * portrait and the storefront leave part of the square unpainted, so a background beneath them
 * stays visible; the others fill it.
 */
import type { Chance } from './chance';

type Motif = (chance: Chance, words: string) => string;

const skins = ['#F6D3B3', '#E8B48C', '#C98A5E', '#9A6240', '#6B432C'] as const;
const hairs = ['#2B201C', '#5A3420', '#A8602E', '#E2B45E', '#8C8C8C', '#C2412D'] as const;
/**
 * Also the main colour of the storefront, the market's stripes and the logo, so a change here
 * shows there too.
 */
const clothes = ['#E9724C', '#2F7F79', '#F2B632', '#5866A8', '#B64A72', '#6E9A3D'] as const;

const portrait: Motif = (chance) => {
  const skin = chance.pick(skins);
  const hair = chance.pick(hairs);
  // Each style is a pair: finished shapes behind the head, and bare path data for the front, which
  // gets its fill in the returned string. An empty first part marks short hair.
  const [behind, front] = chance.pick([
    [
      `<path d="M300 430C280 180 800 180 780 430L820 820H260Z" fill="${hair}"/>`,
      'M330 420C330 200 750 200 750 420 690 330 560 300 480 330S360 350 330 420Z',
    ],
    ['', 'M336 400C320 190 760 190 744 400 700 330 690 300 540 300S380 330 336 400Z'],
    [`<circle cx="540" cy="190" r="96" fill="${hair}"/>`, 'M334 430C320 210 760 210 746 430 700 300 380 300 334 430Z'],
    [
      `<g fill="${hair}"><circle cx="370" cy="330" r="120"/><circle cx="710" cy="330" r="120"/><circle cx="540" cy="260" r="170"/><circle cx="340" cy="470" r="80"/><circle cx="740" cy="470" r="80"/></g>`,
      'M340 400C360 250 720 250 740 400 640 340 440 340 340 400Z',
    ],
  ]);
  const glasses =
    chance.next() < 0.3
      ? '<g fill="none" stroke="#33322E" stroke-width="12"><circle cx="458" cy="470" r="56"/><circle cx="622" cy="470" r="56"/><path d="M514 462q26-14 52 0"/></g>'
      : '';
  const isShort = behind === '';
  // Styles with hair behind the head never get a beard, and for them the second condition isn't
  // evaluated, so no number is drawn.
  const beard =
    isShort && chance.next() < 0.5
      ? `<path d="M352 520c20 220 356 220 376 0-40 70-330 70-376 0Z" fill="${hair}"/>`
      : '';
  // The beard has to come after the face, which would hide it, and before the mouth, which it
  // would cover. The glasses likewise follow the eyes.
  return `${behind}<path d="M150 1080C170 800 380 760 540 760s370 40 390 320Z" fill="${chance.pick(clothes)}"/><path d="M450 640H630V790c-20 70-160 70-180 0Z" fill="${skin}"/>
<ellipse cx="540" cy="470" rx="202" ry="236" fill="${skin}"/>${beard}<path d="${front}" fill="${hair}"/><g fill="#2E2420"><circle cx="458" cy="472" r="17"/><circle cx="622" cy="472" r="17"/></g>${glasses}
<g fill="#E8705A" opacity=".35"><circle cx="420" cy="548" r="34"/><circle cx="660" cy="548" r="34"/></g><path d="M470 590q70 66 140 0" stroke="#8E3B2F" stroke-width="14" fill="#fff" stroke-linecap="round"/>`;
};

const storefront: Motif = (chance, words) => {
  const wall = chance.pick(['#F4D9B8', '#CFE0D4', '#E9C0AE', '#D8D4EA', '#F5E6A8']);
  const colour = chance.pick(clothes);
  // Nine strips 91 apart but 92 wide overlap by one unit, which leaves no gaps. They run from 130
  // to 950, and as 0 and 8 are both even, both ends have the shop's colour.
  const awning = Array.from(
    { length: 9 },
    (_, index) =>
      `<path d="M${130 + index * 91} 420h92v96c0 52-92 52-92 0Z" fill="${index % 2 ? '#FFF9EC' : colour}"/>`,
  ).join('');
  // The sign's text shrinks with its length to stay on the board: up to 15 characters get 72, 16
  // get just under, and 23 get 50. The awning follows the window and the door in the string
  // because it hangs over their tops.
  return `<rect y="900" width="1080" height="180" fill="#B9AFA0"/><rect x="110" y="150" width="860" height="760" rx="14" fill="${wall}"/><rect x="170" y="230" width="740" height="130" rx="18" fill="#FFFDF7"/>
<text x="540" y="318" font-family="Montserrat, Verdana, sans-serif" font-weight="700" font-size="${Math.min(72, 1150 / Math.max(words.length, 10))}" text-anchor="middle" fill="${colour}">${words}</text>
<rect x="170" y="470" width="440" height="320" rx="10" fill="#6FA3A8"/><path d="M170 700 420 470H530L240 790H170Z" fill="#fff" opacity=".28"/><rect x="680" y="470" width="210" height="440" rx="10" fill="${colour}"/><rect x="712" y="510" width="146" height="200" rx="8" fill="#CDE7E6"/><circle cx="712" cy="760" r="13" fill="#F7D06A"/>
${awning}<g><rect x="200" y="826" width="110" height="84" rx="8" fill="#A5623C"/><rect x="470" y="826" width="110" height="84" rx="8" fill="#A5623C"/><g fill="#4E9A4A"><circle cx="225" cy="800" r="42"/><circle cx="285" cy="796" r="46"/><circle cx="495" cy="798" r="44"/><circle cx="556" cy="800" r="42"/></g></g>`;
};

const garden: Motif = (chance) => {
  const rows = Array.from({ length: 4 }, (_, row) => {
    // Nearer rows have fewer, larger and wider spaced plants: 8 with a step of 140 at the back, 5
    // with a step of 206 at the front.
    const plants = Array.from({ length: 8 - row }, (_, index) => {
      const x = 90 + row * 20 + index * (140 + row * 22);
      const y = 660 + row * 105;
      const green = chance.pick(['#4E9A4A', '#7CB65A', '#2F7F4F', '#A3C95B']);
      return `<g fill="${green}"><circle cx="${x}" cy="${y}" r="${34 + row * 8}"/><circle cx="${x + 34}" cy="${y - 16}" r="${28 + row * 8}"/></g>${chance.next() < 0.4 ? `<circle cx="${x + 14}" cy="${y - 18}" r="11" fill="#E5533D"/>` : ''}`;
    }).join('');
    // The soil begins 30 units below the plants' centres and is painted first, so that they stand
    // in front of it.
    return `<path d="M0 ${690 + row * 105}h1080v60H0Z" fill="#8A5A3A"/>${plants}`;
  }).join('');
  return `<rect width="1080" height="1080" fill="#BFE3EA"/><circle cx="${chance.between(200, 880).toFixed(0)}" cy="190" r="88" fill="#FFDE7A"/><path d="M0 520C220 360 420 420 560 470S900 340 1080 460V1080H0Z" fill="#9CCB78"/><path d="M0 620C300 540 700 590 1080 560V1080H0Z" fill="#B98357"/>${rows}`;
};

const sea: Motif = (chance) => {
  const [sky, sun] = chance.pick([
    ['#F9C8A5', '#F2714F'],
    ['#BDE4EE', '#FFE08A'],
    ['#CFC6EC', '#F5A2A2'],
  ]);
  // The sun reaches down to 570 and the water starts at 560, so the hills and the water, painted
  // after it, make it sink behind the horizon.
  return `<rect width="1080" height="1080" fill="${sky}"/><circle cx="${chance.between(300, 780).toFixed(0)}" cy="440" r="130" fill="${sun}"/><path d="M0 520 240 330 420 500 600 380 820 520 1080 400V620H0Z" fill="#5F8A8B"/><rect y="560" width="1080" height="330" fill="#3F93A6"/>
<g stroke="#BFE6EA" stroke-width="10" stroke-linecap="round" opacity=".7"><path d="M120 640h160M420 690h220M760 640h200M260 760h180M640 790h240"/></g><path d="M0 860C260 800 520 900 1080 830V1080H0Z" fill="#F3DDA8"/>
<path d="M850 900C846 700 820 600 760 520" stroke="#8A5A3A" stroke-width="28" fill="none"/><g fill="#3E8E55"><path d="M760 520C660 440 560 470 520 540 620 500 700 520 760 520Z"/><path d="M760 520C780 400 890 380 960 430 860 440 810 480 760 520Z"/><path d="M760 520C700 400 600 360 530 390 640 410 710 470 760 520Z"/><path d="M760 520C860 500 930 560 940 640 880 560 820 530 760 520Z"/></g>`;
};

const market: Motif = (chance) => {
  const crates = Array.from({ length: 3 }, (_, index) => {
    const x = 90 + index * 310;
    const fruit = chance.pick(['#E5533D', '#F2A53A', '#7CB65A', '#8A4FA0', '#F3D34A']);
    // Two rows of six: piece 7 lies in column 1 of the upper row, at `x + 80` and 652. The lower
    // row reaches 717, below the crate's edge at 700, so the crate is painted after it and hides
    // the undersides.
    const pieces = Array.from(
      { length: 12 },
      (_, piece) => `<circle cx="${x + 38 + (piece % 6) * 42}" cy="${690 - Math.floor(piece / 6) * 38}" r="27"/>`,
    ).join('');
    return `<g fill="${fruit}" stroke="#000" stroke-opacity=".08" stroke-width="5">${pieces}</g><rect x="${x}" y="700" width="286" height="150" rx="8" fill="#B97C46"/><path d="M${x} 750h286M${x} 800h286" stroke="#8F5B31" stroke-width="8"/>`;
  }).join('');
  const colour = chance.pick(clothes);
  // The lower edge leans outwards from the middle: stripe 0 shifts by -27 and stripe 9 by 27, so
  // the awning widens towards the bottom.
  const stripes = Array.from(
    { length: 10 },
    (_, index) =>
      `<path d="M${40 + index * 100} 230h100l${(index - 4.5) * 6} 130c0 44-100 44-100 0Z" fill="${index % 2 ? '#FFF9EC' : colour}"/>`,
  ).join('');
  return `<rect width="1080" height="1080" fill="#F6E7CB"/><path d="M90 340V960M990 340V960" stroke="#8F5B31" stroke-width="26"/>${stripes}<rect x="60" y="850" width="960" height="50" rx="10" fill="#8F5B31"/><rect y="950" width="1080" height="130" fill="#D9C3A0"/>${crates}`;
};

const logo: Motif = (chance, words) => {
  const colour = chance.pick(clothes);
  // Takes the first letters of up to two words: "green bowl cafe" gives GB. `filter` drops the
  // empty parts that double spaces leave, which would otherwise use up one of the two places.
  const initials = words
    .split(' ')
    .filter(Boolean)
    .slice(0, 2)
    .map((word) => word[0]?.toUpperCase() ?? '')
    .join('');
  return `<rect width="1080" height="1080" fill="#FFFDF7"/><circle cx="540" cy="540" r="400" fill="${colour}"/><circle cx="540" cy="540" r="350" fill="none" stroke="#FFFDF7" stroke-width="12"/>
<path d="M540 250C610 290 610 370 540 410 470 370 470 290 540 250Z" fill="#CFE58A"/><text x="540" y="690" font-family="Montserrat, Verdana, sans-serif" font-weight="800" font-size="270" text-anchor="middle" fill="#FFFDF7">${initials}</text>`;
};

/** Wide, in the middle of a white square: pages crop the rest. */
const stamp: Motif = () =>
  `<rect width="1080" height="1080" fill="#FFF"/><rect x="8" y="400" width="1064" height="280" rx="140" fill="#2F7D32"/>
<path d="M90 600C80 470 160 440 270 450 280 560 220 640 120 610M90 640C120 570 160 530 210 500" fill="#CFE58A" stroke="#2F7D32" stroke-width="12"/>
<g font-family="Montserrat, Verdana, sans-serif" font-weight="800" fill="#FFF"><text x="310" y="525" font-size="104">VERIFIED</text><text x="310" y="645" font-size="104">VEGAN</text></g>`;

export const scenes = { portrait, storefront, garden, sea, market, logo, stamp };
