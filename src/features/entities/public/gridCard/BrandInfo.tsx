/*
 * Shows a brand as a raised grid cell that opens the brand's page, inside a target that counts its
 * impressions. The screen for impressions can differ from the one in the row context, which goes
 * to `openPage` and `pageOf` instead.
 */
import { capitalizeString } from '@/app/utils/text';
import type { BrandRecord } from '@/state/records/brand';
import { ImpressionTarget } from '@/tracking/ImpressionTarget';
import { impressionTypes } from '@/tracking/impressions';

import { pageOf } from '../rowCard/pageOf';
import { type RowContext, useOpenPage } from '../rowCard/rowTap';
import { Cell, CellName } from './Cell';

interface Props extends RowContext {
  brand: BrandRecord;
  /** The screen that impressions count for. */
  impressionScreen?: string;
}

/**
 * `impressionScreen` is taken out before the rest is collected, so it does not slip into the
 * context of the opened page.
 */
export function BrandInfo({ brand, impressionScreen, ...context }: Props) {
  const openPage = useOpenPage(context);
  const { _id, name, image } = brand;

  return (
    <ImpressionTarget itemId={_id} screen={impressionScreen} type={impressionTypes.brand}>
      <Cell
        image={image}
        isRaised
        onPress={() => openPage(pageOf.brand(brand, context))}
        placeholder="icon_brand_white"
      >
        <CellName>{capitalizeString(name)}</CellName>
      </Cell>
    </ImpressionTarget>
  );
}
