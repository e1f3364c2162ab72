import { Chance } from '../../media/chance';
import type { World } from '../../world/World';
import { cities } from './cities';
import { idsFrom } from './made';
import { brandRanges } from './ranges';

const idIn = (kind: 'restaurant' | 'brand') => (name: string) => idsFrom(new Chance(`${kind}/${name}`))._id;

/**
 * Gives one member a long history: the places and brands that they asked for vegan offers fill more than one page.
 * Their ids are known before these records are generated.
 */
export function rememberHistory({ people }: World): void {
  const robin = people.named('robin');
  const places = cities[0]?.quarters.flatMap((quarter) => quarter.places.map(([name]) => name)) ?? [];
  robin.reviewPoked = places.slice(0, 24).map(idIn('restaurant'));
  robin.reviewPokedBrands = brandRanges.slice(0, 12).map(({ name }) => idIn('brand')(name));
}
