import { avatars } from './avatars';
import { Chance } from './chance';
import { food } from './food';
import { goods } from './goods';
import { scenes } from './scenes';

const avatar = (_: Chance, words: string): string => avatars[words.toLowerCase()] ?? '';

const motifs = { ...food, ...goods, ...scenes, avatar };

export type Motif = keyof typeof motifs;

const isMotif = (name: string): name is Motif => Object.hasOwn(motifs, name);

const tables = ['#FBE3C8', '#DCEBDD', '#F9D5C7', '#D6E6F0', '#F5E8B7', '#E5DCF0', '#CFE3DF', '#F2DADF'] as const;

/** "mushroom-ramen" reads "Mushroom Ramen" on a label. */
const wordsOf = (name: string): string =>
  name
    .replace(/[^a-z0-9]+/gi, ' ')
    .trim()
    .replace(/\b[a-z]/g, (letter) => letter.toUpperCase());

/** The address of a picture, as records contain it. */
export const pictureAddress = (motif: Motif, name: string): string =>
  `sandbox://media/image/upload/v1/${motif}/${slug(name)}.svg`;

const slug = (name: string): string =>
  name
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/[^A-Za-z0-9]+/g, '-')
    .toLowerCase();

/** The address of the picture without its background. */
export const iconAddress = (motif: Motif, name: string): string => pictureAddress(motif, name).replace(/svg$/, 'png');

/** Every name has its own picture, the same one each time. An unknown motif is drawn as a garden. */
export function drawPicture(motif: string, name: string, width = 1080, isCutOut = false): string {
  const chance = new Chance(`${motif}/${name}`);
  const draw = isMotif(motif) ? motifs[motif] : motifs.garden;
  const table = `<rect width="1080" height="1080" fill="${chance.pick(tables)}"/>`;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${width}" viewBox="0 0 1080 1080">${isCutOut ? '' : table}${draw(chance, wordsOf(name))}</svg>`;
}
