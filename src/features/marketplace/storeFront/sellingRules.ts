import { selectChosenCountryCode } from '@/services/location/selectors';
import { useAppSelector } from '@/state/hooks';
import { selectViewer } from '@/state/users/selectors';
import { useFeatureFlag } from '@/tracking/useFeatureFlag';

/** Countries in which the payment service cannot pay sellers. */
const withoutPayments = ['MX', 'IN'];

const useIsPartner = () => useAppSelector((state) => Boolean(selectViewer(state).partner));

/** Whether the viewer may write a first listing. */
export function useIsSupportedByStripe(): boolean {
  const [isOpen] = useFeatureFlag('sales-post');
  const countryCode = useAppSelector(selectChosenCountryCode);
  const isPartner = useIsPartner();
  return isOpen && (isPartner || !withoutPayments.includes(countryCode));
}

/** Whether the viewer may add to a store that has listings. */
export function useCanAddToStore(): boolean {
  const [isOpen] = useFeatureFlag('sales-post');
  const [hasNoFees] = useFeatureFlag('no-fees');
  const home = useAppSelector((state) => selectViewer(state).homeCountryCode);
  const isPartner = useIsPartner();
  return isOpen && (isPartner || hasNoFees || Boolean(home && !withoutPayments.includes(home)));
}
