import type { ComponentProps } from 'react';

import { EmptyList } from '@/components/longList/EmptyList';

const pictureSize = { width: 280, height: 203 };

/** Shown where there are no lists, or nothing in a list. */
export const NothingHere = ({ text }: Pick<ComponentProps<typeof EmptyList>, 'text'>) => (
  <EmptyList picture="no_collections" pictureSize={pictureSize} text={text} />
);
