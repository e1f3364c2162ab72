import type { ReactNode } from 'react';
import { Circle, Path, Rect } from 'react-native-svg';

import type { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';

import { LineDrawing } from './LineDrawing';

type Placeholders = typeof config.placeholders;

const drawings = {
  // A steaming bowl.
  icon_dish_white: (
    <>
      <Path d="M3.5 12h17a8.5 8.5 0 0 1-5.2 7.8H8.7A8.5 8.5 0 0 1 3.5 12Z" />
      <Path d="M9 8.5c-1-1.4 1-2.4 0-4M14.5 8.5c-1-1.4 1-2.4 0-4" />
    </>
  ),
  // A shop front with its awning.
  icon_restaurant_white: (
    <>
      <Path d="M5 4.5h14l1.5 4.5a2.8 2.8 0 0 1-5.6 0 2.9 2.9 0 0 1-5.8 0 2.8 2.8 0 0 1-5.6 0Z" />
      <Path d="M5 12.5v7h14v-7M10 19.5v-4.5h4v4.5" />
    </>
  ),
  // A price tag.
  icon_brand_white: (
    <>
      <Path d="M3.5 4.9v6.5l9 9a1.4 1.4 0 0 0 2 0l5.9-5.9a1.4 1.4 0 0 0 0-2l-9-9H4.9A1.4 1.4 0 0 0 3.5 4.9Z" />
      <Circle cx={8} cy={8} r={1.25} />
    </>
  ),
  // A jar with its label.
  icon_product_white: (
    <>
      <Path d="M7.5 3.5h9v3h-9zM7.5 6.5C5.8 7.5 5.5 8.5 5.5 10v8.5a2 2 0 0 0 2 2h9a2 2 0 0 0 2-2V10c0-1.5-.3-2.5-2-3.5" />
      <Rect height={5} width={13} x={5.5} y={11.5} />
    </>
  ),
  // A page with a picture on it.
  icon_article_white: (
    <>
      <Path d="M5.5 3.5h13v17h-13z" />
      <Path d="M8.5 7h7v4h-7zM8.5 14h7M8.5 17h4.5" />
    </>
  ),
  // A list whose entries have a bullet each.
  icon_collection_white: (
    <>
      <Rect height={17} rx={2} width={15} x={4.5} y={3.5} />
      <Path d="M8 8h.01M8 12h.01M8 16h.01M11 8h5M11 12h5M11 16h5" />
    </>
  ),
  icon_hashtag_white: <Path d="M9.5 4l-2 16M16.5 4l-2 16M5 9h15M4 15h15" />,
  icon_user_white: (
    <>
      <Circle cx={12} cy={8} r={4} />
      <Path d="M4.5 20.5c.4-4 3.4-6.5 7.5-6.5s7.1 2.5 7.5 6.5" />
    </>
  ),
} satisfies Record<Placeholders[keyof Placeholders], ReactNode> & Record<string, ReactNode>;

export type PlaceholderName = keyof typeof drawings;

interface Props {
  name: PlaceholderName;
  width: number;
  height: number;
}

/** Stands in for the picture that a record lacks, on a darker ground. */
export const PlaceholderIcon = ({ name, width, height }: Props) => (
  <LineDrawing height={height} line={COLORS.white} width={width}>
    {drawings[name]}
  </LineDrawing>
);
