import { existsSync, readFileSync } from 'node:fs';
import path from 'node:path';

import { root } from '../../tasks.mjs';

const families: Record<string, string> = { Montserrat: 'montserrat', PublicSans: 'public-sans' };
const weights: Record<string, number> = {
  Light: 300,
  Regular: 400,
  Medium: 500,
  SemiBold: 600,
  Bold: 700,
  ExtraBold: 800,
};

/** The file of a font of the app, by its name there: "Montserrat-SemiBold". */
function fileOf(name: string): string | undefined {
  const [family = '', weight = ''] = name.split('-');
  const folder = families[family];
  const number = weights[weight];
  if (!folder || !number) return undefined;
  const file = `${folder}/${number}${weight}/${family}_${number}${weight}.ttf`;
  return path.join(root, 'node_modules/@expo-google-fonts', file);
}

/** All fonts of the app with their files. */
export const appFonts = Object.keys(families)
  .flatMap((family) => Object.keys(weights).map((weight) => `${family}-${weight}`))
  .flatMap((name) => {
    const file = fileOf(name);
    return file && existsSync(file) ? [{ name, file }] : [];
  });

/** The width and height of a font's characters, as fractions of the font size. */
interface FontMeasures {
  lineHeight: number;
  widthOf(character: string): number;
}

const isWide = (code: number) => code >= 0x1100 && !(code >= 0x2000 && code < 0x2500);
const isWithoutWidth = (code: number) =>
  code === 0x200b || code === 0x200d || (code >= 0xfe00 && code <= 0xfe0f) || (code >= 0x300 && code < 0x370);

/** Characters that a font lacks come from the phone's own fonts. */
const phoneFont: FontMeasures = {
  lineHeight: 1.2,
  widthOf(character) {
    const code = character.codePointAt(0) ?? 0;
    if (isWithoutWidth(code)) return 0;
    // Two of these letters are one flag.
    if (code >= 0x1f1e6 && code <= 0x1f1ff) return 0.6;
    return isWide(code) ? 1 : 0.55;
  },
};

/** Reads the glyph of each character from a font's `cmap` table (format 4: segments of consecutive codes). */
function readGlyphs(file: DataView, start: number): Map<number, number> {
  const glyphs = new Map<number, number>();
  const count = file.getUint16(start + 2);
  const tables = Array.from({ length: count }, (_, i) => start + file.getUint32(start + 8 + i * 8));
  const table = tables.find((at) => file.getUint16(at) === 4);
  if (table === undefined) return glyphs;

  const segments = file.getUint16(table + 6) / 2;
  const [ends, starts] = [table + 14, table + 16 + segments * 2];
  const [deltas, offsets] = [starts + segments * 2, starts + segments * 4];
  for (let i = 0; i < segments; i++) {
    const offset = file.getUint16(offsets + i * 2);
    const first = file.getUint16(starts + i * 2);
    const last = file.getUint16(ends + i * 2);
    for (let code = first; code <= last && code < 0xffff; code++) {
      const glyph = offset ? file.getUint16(offsets + i * 2 + offset + (code - first) * 2) : code;
      if (glyph) glyphs.set(code, (glyph + file.getUint16(deltas + i * 2)) & 0xffff);
    }
  }
  return glyphs;
}

function readFont(name: string): FontMeasures {
  const bytes = readFileSync(name);
  const file = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const tables = new Map<string, number>();
  for (let i = 0; i < file.getUint16(4); i++) {
    const at = 12 + i * 16;
    tables.set(bytes.toString('latin1', at, at + 4), file.getUint32(at + 8));
  }
  const tableAt = (tag: string) => tables.get(tag) ?? 0;

  const size = file.getUint16(tableAt('head') + 18);
  const [ascent, descent, gap] = [4, 6, 8].map((at) => file.getInt16(tableAt('hhea') + at)) as [number, number, number];
  const widths = file.getUint16(tableAt('hhea') + 34);
  const glyphs = readGlyphs(file, tableAt('cmap'));
  return {
    lineHeight: (ascent - descent + gap) / size,
    widthOf(character) {
      const glyph = glyphs.get(character.codePointAt(0) ?? 0);
      if (!glyph) return phoneFont.widthOf(character);
      return file.getUint16(tableAt('hmtx') + Math.min(glyph, widths - 1) * 4) / size;
    },
  };
}

/** Stands for the phone's own font, which is about as wide. */
const PHONE_FONT = 'PublicSans';

/** The name of the font for a text: the phone's own, unless the text names another one. */
export const fontFor = (family: string | undefined, weight: string | undefined): string => {
  if (family && fileOf(family)) return family;
  const isBold = weight === 'bold' || Number(weight) >= 600;
  return family && !/^(System|sans-serif|Roboto)/i.test(family)
    ? family
    : `${PHONE_FONT}-${isBold ? 'SemiBold' : 'Regular'}`;
};

const known = new Map<string, FontMeasures>();

export function fontNamed(name: string): FontMeasures {
  const found = known.get(name);
  if (found) return found;
  const file = fileOf(name);
  const font = file && existsSync(file) ? readFont(file) : phoneFont;
  known.set(name, font);
  return font;
}
