import { capitalizeString } from '@/app/utils/text';
import type { BrandRecord } from '@/state/records/brand';
import { ImpressionTarget } from '@/tracking/ImpressionTarget';
import { impressionTypes } from '@/tracking/impressions';

import { pageOf } from '../rowCard/pageOf';
import { type RowPlace, useOpenPage } from '../rowCard/rowTap';
import { Cell, CellName } from './Cell';

interface Props extends RowPlace {
  brand: BrandRecord;
  /** The screen that impressions count for. */
  impressionScreen?: string;
}

export function BrandInfo({ brand, impressionScreen, ...place }: Props) {
  const openPage = useOpenPage(place);
  const { _id, name, image } = brand;

  return (
    <ImpressionTarget itemId={_id} screen={impressionScreen} type={impressionTypes.brand}>
      <Cell image={image} isRaised onPress={() => openPage(pageOf.brand(brand, place))} placeholder="icon_brand_white">
        <CellName>{capitalizeString(name)}</CellName>
      </Cell>
    </ImpressionTarget>
  );
}
