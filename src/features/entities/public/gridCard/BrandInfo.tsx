import { capitalizeString } from '@/app/utils/text';
import type { BrandRecord } from '@/state/records/brand';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { ImpressionTarget } from '@/tracking/ImpressionTarget';
import { impressionTypes } from '@/tracking/impressions';

import { indexData, type RowPlace, sectionData, useOpenPage } from '../rowCard/rowTap';
import { Cell, CellName } from './Cell';

interface Props extends RowPlace {
  brand: BrandRecord;
  /** The screen that impressions count for. */
  impressionScreen?: string;
}

export function BrandInfo({ brand, impressionScreen, ...place }: Props) {
  const openPage = useOpenPage(place);
  const { _id, name, image } = brand;

  const navigateToBrand = () =>
    openPage({
      name: 'Brand',
      params: { brand },
      event: EVENT_NAMES.brand.tapBrand,
      data: { brand_id: _id, brand_name: name, ...sectionData(place), ...indexData(place) },
    });

  return (
    <ImpressionTarget itemId={_id} screen={impressionScreen} type={impressionTypes.brand}>
      <Cell image={image} isRaised onPress={navigateToBrand} placeholder="icon_brand_white">
        <CellName>{capitalizeString(name)}</CellName>
      </Cell>
    </ImpressionTarget>
  );
}
