/*
 * Offers the buttons that lead from the menu into the forms. Members choose between a review and a
 * social post, partners between two kinds of listings. A press pushes the route of the form, and
 * for social posts and listings it first reports to the analytics that writing has begun.
 */
import { iconDefaults, type IconProps } from '@/components/icons/iconProps';
import { MaterialIcon } from '@/components/icons/MaterialIcon';
import { ProductIcon } from '@/components/icons/ProductIcon';
import { SocialIcon } from '@/components/icons/SocialIcon';
import { SelectButton } from '@/features/posting/public/SelectButton';
import { useTranslation } from '@/i18n/i18n';
import { ROUTE_NAMES } from '@/navigation/routes';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { useFeatureFlag } from '@/tracking/useFeatureFlag';
import { screens } from '@/tracking/vocabulary';

/**
 * `SelectButton` receives a component that takes `IconProps`, whereas `MaterialIcon` wants a name
 * and one size. The height serves as that size, and a width would be ignored.
 */
const CartIcon = ({ color, height = iconDefaults.height }: IconProps) => (
  <MaterialIcon color={color} name="shopping-cart" size={height} />
);
const DonationIcon = ({ color, height = iconDefaults.height }: IconProps) => (
  <MaterialIcon color={color} name="volunteer-activism" size={height} />
);

/** The kinds of posts that members can write. */
export function SelectPost() {
  const { t } = useTranslation('post.selectType');
  const navigation = useAppNavigation();
  // The flag diverts reviews only; social posts stay available while it is on.
  const [mustUpdate] = useFeatureFlag('update-to-review');

  // The event is not awaited, so a slow or failing analytics call does not hold up the form.
  const writePost = () => {
    void sendEvent({ event: EVENT_NAMES.generalPost.initiateCreatePost, data: { screen_name: screens.create } });
    navigation.push('GeneralPostFormModal');
  };
  return (
    <>
      <SelectButton
        explanation={t('reviewExplain')}
        handlePress={() => navigation.push(mustUpdate ? 'UpdateToReview' : 'Step0TypeOrOnboarding')}
        Icon={ProductIcon}
        name={t('review')}
        type="review"
      />
      <SelectButton
        explanation={t('socialExplain')}
        handlePress={writePost}
        Icon={SocialIcon}
        name={t('socialPost')}
        type="socialPost"
      />
    </>
  );
}

/** The kinds of listings that partners can create. */
export function SelectListing() {
  const { t } = useTranslation('post.selectType');
  const navigation = useAppNavigation();

  // Both kinds of listings share one route and one event and differ only in `isDonation`, which is
  // absent for a sale. The buttons call this from arrow functions, so that a press event cannot
  // end up as the params.
  const writeListing = (params?: { isDonation: boolean }) => {
    void sendEvent({ event: EVENT_NAMES.salesPost.initiateCreatePost, data: { screen_name: screens.creationHub } });
    navigation.push(ROUTE_NAMES.LISTING_FORM, params);
  };
  return (
    <>
      <SelectButton
        explanation={t('npoSalesPostExplain')}
        handlePress={() => writeListing()}
        Icon={CartIcon}
        name={t('npoSalesPost')}
        type="salesPost"
      />
      <SelectButton
        explanation={t('npoDonationsExplain')}
        handlePress={() => writeListing({ isDonation: true })}
        Icon={DonationIcon}
        name={t('npoDonations')}
        type="salesPost"
      />
    </>
  );
}
