/*
 * Holds small SVG drawings of food and composes them into strings of markup for a picture whose
 * middle is at 540, 540. `ring` looks drawings up by name and passes each to `place`, which moves,
 * turns and scales it; `herbs` makes its own small ellipses instead. Both take their variation
 * from the `Chance` they are given and keep no state. The strings are fragments, so the caller has
 * to put them inside an `svg` element, and what comes later in a string is painted on top.
 */
import type { Chance } from './chance';

/** Each is drawn around the point 0, 0 and reaches some 50 units far. */
const ingredients = {
  tomato:
    '<circle r="46" fill="#D9412B"/><circle r="37" fill="#EE6A4D"/><g fill="#F9B38F"><ellipse cx="0" cy="-20" rx="8" ry="12"/><ellipse cx="18" cy="10" rx="8" ry="12" transform="rotate(120 18 10)"/><ellipse cx="-18" cy="10" rx="8" ry="12" transform="rotate(-120 -18 10)"/></g>',
  avocado:
    '<path d="M0-56C22-56 40-8 40 16a40 40 0 0 1-80 0C-40-8-22-56 0-56Z" fill="#4F7A2B"/><path d="M0-46C17-46 32-6 32 15a32 32 0 0 1-64 0C-32-6-17-46 0-46Z" fill="#D5E28A"/><circle cy="16" r="17" fill="#7A4B2A"/><circle cx="-5" cy="11" r="5" fill="#A06C44"/>',
  mushroom:
    '<path d="M-13 4h26l4 36c0 12-34 12-34 0Z" fill="#F4E6D2"/><path d="M-46 8C-46-28-22-44 0-44S46-28 46 8C30 18-30 18-46 8Z" fill="#B98A63"/><path d="M-34-4C-30-24-14-34 0-35" stroke="#D9B18C" stroke-width="6" fill="none" stroke-linecap="round"/>',
  tofu: '<rect x="-36" y="-30" width="72" height="60" rx="9" fill="#E9C98F"/><rect x="-30" y="-25" width="60" height="44" rx="6" fill="#FBEFD5"/><path d="M-18-14 12 12M-2-18 22 4" stroke="#DDB271" stroke-width="5" stroke-linecap="round"/>',
  carrot:
    '<circle r="34" fill="#EE7F1F"/><circle r="25" fill="#F9A048"/><path d="M0-14V14M-12-7 12 7M-12 7 12-7" stroke="#FFC787" stroke-width="5" stroke-linecap="round"/>',
  cucumber:
    '<circle r="38" fill="#3F8B4A"/><circle r="32" fill="#D8EFC0"/><g fill="#A9CF86"><ellipse cy="-14" rx="4" ry="8"/><ellipse cx="12" cy="7" rx="4" ry="8" transform="rotate(120 12 7)"/><ellipse cx="-12" cy="7" rx="4" ry="8" transform="rotate(-120 -12 7)"/></g>',
  radish: '<circle r="34" fill="#D62B62"/><circle r="28" fill="#FFF3F5"/><circle r="12" fill="#FBD9E2"/>',
  leaf: '<path d="M0 52C-44 24-34-30 0-54 34-30 44 24 0 52Z" fill="#4C9A3F"/><path d="M0 50V-34M0 20-18 4M0 20 18 4M0-4-14-16M0-4 14-16" stroke="#8CC76F" stroke-width="4" fill="none" stroke-linecap="round"/>',
  broccoli:
    '<path d="M-10 6h20l4 36h-28Z" fill="#A6CC6C"/><g fill="#3E8E41"><circle cx="-22" r="22"/><circle cx="22" r="22"/><circle cy="-20" r="25"/></g><g fill="#62B05A"><circle cx="-24" cy="-6" r="9"/><circle cx="18" cy="-8" r="9"/><circle cx="-2" cy="-28" r="10"/></g>',
  lime: '<path d="M-44-12A44 44 0 0 0 44-12Z" fill="#5FA83A"/><path d="M-35-12A35 35 0 0 0 35-12Z" fill="#E3F2A8"/><path d="M0-10V18M-6-10-20 12M6-10 20 12" stroke="#A9D05A" stroke-width="4"/>',
  chickpeas:
    '<g fill="#E3B76A"><circle cx="-20" cy="-8" r="15"/><circle cx="12" cy="-18" r="15"/><circle cx="22" cy="14" r="15"/><circle cx="-10" cy="22" r="15"/></g><g fill="#F4D79B"><circle cx="-24" cy="-12" r="5"/><circle cx="8" cy="-22" r="5"/><circle cx="18" cy="10" r="5"/><circle cx="-14" cy="18" r="5"/></g>',
  berries:
    '<circle cx="-18" cy="-10" r="18" fill="#3D4C9C"/><circle cx="18" cy="-14" r="17" fill="#C0304A"/><circle cy="18" r="18" fill="#54408F"/><g fill="#fff" opacity=".45"><circle cx="-24" cy="-16" r="5"/><circle cx="12" cy="-20" r="5"/><circle cx="-6" cy="12" r="5"/></g>',
  corn: '<path d="M-46 0C-30-26 30-26 46 0 30 26-30 26-46 0Z" fill="#F5C531"/><path d="M-34-9H34M-42 0H42M-34 9H34M-20-18V18M0-20V20M20-18V18" stroke="#DFA413" stroke-width="3"/>',
} as const;

export type Ingredient = keyof typeof ingredients;

/**
 * `Object.keys` returns plain strings, hence the cast. The order is that of the table, from tomato
 * to corn.
 */
export const allIngredients = Object.keys(ingredients) as Ingredient[];

/**
 * SVG applies these from right to left: the drawing is scaled, then turned clockwise by `turn`
 * degrees, then moved. That order makes it turn around its own middle, which lands on `x`, `y`.
 */
export const place = (drawing: string, x: number, y: number, size = 1, turn = 0): string =>
  `<g transform="translate(${x.toFixed(1)} ${y.toFixed(1)}) rotate(${turn.toFixed(0)}) scale(${size.toFixed(2)})">${drawing}</g>`;

/** Lays the ingredients out in a ring around the middle of the picture. */
export function ring(
  chance: Chance,
  chosen: readonly Ingredient[],
  radius: number,
  count: number,
  size: number,
): string {
  const start = chance.between(0, Math.PI);
  return Array.from({ length: count }, (_, index) => {
    // Even steps of a full turn; a `count` of 4 puts them a quarter turn apart.
    const angle = start + (index / count) * 2 * Math.PI;
    // Repeats the chosen ones in turn: 3 of them with a `count` of 8 give 0, 1, 2, 0, 1, 2, 0, 1.
    // With nothing chosen the index is NaN, and leaves fill the ring.
    const ingredient = chosen[index % chosen.length] ?? 'leaf';
    // Up to 8% nearer or farther, which makes the ring slightly uneven: a radius of 300 gives 276
    // to 324.
    const away = radius * chance.between(0.92, 1.08);
    return place(
      ingredients[ingredient],
      540 + away * Math.cos(angle),
      540 + away * Math.sin(angle),
      size * chance.between(0.9, 1.12),
      chance.between(-40, 40),
    );
  }).join('');
}

export const herbs = (chance: Chance, radius: number, count: number, colour = '#5FA845'): string =>
  Array.from({ length: count }, () => {
    const angle = chance.between(0, 2 * Math.PI);
    // The square root spreads the pieces evenly over the disc: a draw of 0.25 gives half the
    // radius, which encloses a quarter of the area. Without it they would crowd in the middle.
    const away = radius * Math.sqrt(chance.next());
    const x = 540 + away * Math.cos(angle);
    const y = 540 + away * Math.sin(angle);
    // Turns around its own rounded middle, so it stays in place. Half a turn covers all
    // directions, as an ellipse looks the same after 180 degrees.
    return `<ellipse cx="${x.toFixed(0)}" cy="${y.toFixed(0)}" rx="9" ry="4" fill="${colour}" transform="rotate(${chance.between(0, 180).toFixed(0)} ${x.toFixed(0)} ${y.toFixed(0)})"/>`;
  }).join('');
