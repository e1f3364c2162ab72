import { selectChosenCountryCode } from '@/services/location/selectors';
import { useGetMarketplaceConfigQuery } from '@/services/marketplace';
import { useAppSelector } from '@/state/hooks';

/** The fees of the marketplace and the payment service, in percent of a sale. They are 0 until `isKnown`. */
export function useFees() {
  const countryCode = useAppSelector(selectChosenCountryCode);
  const { data, isFetching, isError, refetch } = useGetMarketplaceConfigQuery({ countryCode });
  const { application, stripe } = data?.fees ?? {};
  const fees = { application: Number(application?.percentage ?? 0), stripe: Number(stripe?.percentage ?? 0) };
  const isKnown = data !== undefined;
  return {
    ...fees,
    isKnown,
    isLoading: isFetching && !isKnown,
    isError: isError && !isKnown,
    retry: () => void refetch(),
  };
}
