import { type CountryCode, isSupportedCountry, parsePhoneNumberFromString } from 'libphonenumber-js/min';
import type { Resolver } from 'react-hook-form';

import { i18n } from '@/i18n/i18n';
import type { BuyerAddress } from '@/state/records/marketplace';

import { resolverOf } from '../form/resolverOf';

export const noAddress: BuyerAddress = {
  firstName: '',
  lastName: '',
  address1: '',
  address2: '',
  postalCode: '',
  city: '',
  country: '',
  phoneNo: '',
};

/** The fields of an address, in the order in which the form shows them. */
export const addressFields = Object.keys(noAddress) as (keyof BuyerAddress)[];

const DEFAULT_MAX_LENGTH = 50;
const maxLengths: Partial<Record<keyof BuyerAddress, number>> = { postalCode: 10, phoneNo: 20 };

/** A number with a calling code has to be valid in the country of that code, any other in `countryCode`. */
function isPhoneNumber(text: string, countryCode: string): boolean {
  const country = isSupportedCountry(countryCode) ? (countryCode satisfies CountryCode) : undefined;
  return parsePhoneNumberFromString(text, country)?.isValid() ?? false;
}

/** Validates the delivery address. `countryCode` is that of the listing. */
export const buyerDeliveryAddressSchema = (countryCode: string): Resolver<BuyerAddress> =>
  resolverOf((address) => {
    const problemOf = (field: keyof BuyerAddress) => {
      const text = address[field].trim();
      const max = maxLengths[field] ?? DEFAULT_MAX_LENGTH;
      if (!text) return field !== 'address2' && i18n.t('salesPost.formErrors.isRequired');
      if (text.length > max) return i18n.t('salesPost.formErrors.max', { max });
      return field === 'phoneNo' && !isPhoneNumber(text, countryCode) && i18n.t('salesPost.formErrors.phone');
    };
    return Object.fromEntries(addressFields.map((field) => [field, problemOf(field)]));
  });
