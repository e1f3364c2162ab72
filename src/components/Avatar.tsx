import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { useAppSelector } from '@/state/hooks';
import { selectUserDiet } from '@/state/users/selectors';

import { getImageDetails, type PicturedBusiness, type PicturedUser } from './avatar/getImageDetails';
import { PinIcon } from './icons/PinIcon';
import { TagIcon } from './icons/TagIcon';
import { OptimizedImage } from './OptimizedImage';

interface Props {
  /** If several are given, the restaurant is shown, or else the brand. */
  restaurant?: PicturedBusiness | null;
  brand?: PicturedBusiness | null;
  user?: PicturedUser | null;
  /** The diameter. */
  w?: number;
}

function detailsOf({ restaurant, brand, user }: Props) {
  const business = restaurant || brand;
  if (business) return getImageDetails(business, 'business');
  return user ? getImageDetails(user, 'user') : getImageDetails({}, 'others');
}

export function Avatar({ restaurant, brand, user, w = 48 }: Props) {
  // Posts and comments come without the diet identity of their writers.
  const knownIdentity = useAppSelector((state) => selectUserDiet(state, user?._id ?? ''));
  const pictured = user && { ...user, identity: user.identity || knownIdentity };
  const { imageSource, accessibilityLabel } = detailsOf({ restaurant, brand, user: pictured });
  const circle = { width: w, height: w, borderRadius: w / 2 };

  if (!imageSource) {
    const Sign = restaurant ? PinIcon : TagIcon;
    return (
      <View style={[styles.circle, styles.bordered, circle]}>
        <Sign accessibilityLabel={accessibilityLabel} color={COLORS.liquorice.p100} height={w / 2} width={w / 2} />
      </View>
    );
  }
  return (
    <View accessibilityLabel="avatar" style={[styles.circle, circle]}>
      <OptimizedImage
        accessibilityLabel={accessibilityLabel}
        path={imageSource}
        recyclingKey={imageSource}
        style={circle}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', backgroundColor: COLORS.liquorice.p40 },
  bordered: { borderWidth: 1, borderColor: COLORS.liquorice.p40 },
});
