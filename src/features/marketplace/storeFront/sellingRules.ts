import { selectChosenCountryCode } from '@/services/location/selectors';
import { useAppSelector } from '@/state/hooks';
import { selectViewer } from '@/state/users/selectors';
import { useFeatureFlag } from '@/tracking/useFeatureFlag';

/** Countries in which the payment service cannot pay sellers. */
const countriesWithoutPayouts = ['MX', 'IN'];

const useIsPartner = () => useAppSelector((state) => Boolean(selectViewer(state).partner));

/** Whether the viewer may write a first listing. An unknown home country counts as the US. */
export function useIsSupportedByStripe(): boolean {
  const [isOpen] = useFeatureFlag('sales-post');
  const countryCode = useAppSelector(selectChosenCountryCode);
  const isPartner = useIsPartner();
  return isOpen && (isPartner || !countriesWithoutPayouts.includes(countryCode));
}

/** Whether the viewer may add to a store that has listings. Here, an unknown home country does not suffice. */
export function useCanAddToStore(): boolean {
  const [isOpen] = useFeatureFlag('sales-post');
  const [hasNoFees] = useFeatureFlag('no-fees');
  const homeCountryCode = useAppSelector((state) => selectViewer(state).homeCountryCode);
  const isPartner = useIsPartner();
  return (
    isOpen && (isPartner || hasNoFees || Boolean(homeCountryCode && !countriesWithoutPayouts.includes(homeCountryCode)))
  );
}
