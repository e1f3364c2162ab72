import { useEffect, useImperativeHandle, useState, type Ref } from 'react';
import { useForm, useFormState } from 'react-hook-form';
import { Animated, Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { FormScroll } from '@/components/forms/FormScroll';
import { Header } from '@/components/Header';
import { HeaderBack } from '@/components/HeaderBack';
import { ModalActionButtonContainer } from '@/components/ModalActionButtonContainer';
import { useTranslation } from '@/i18n/i18n';
import { useAskBeforeLeaving } from '@/navigation/useAskBeforeLeaving';
import { dialogs } from '@/platform/dialogs';
import { pictureChanged } from '@/platform/latePress';
import { usePictureChange } from '@/platform/usePictureChange';
import { useAppDispatch } from '@/state/hooks';
import type { BuyerAddress, DeliveryOption } from '@/state/records/marketplace';

import { useBackConfirmationHandle } from '../form/useBackConfirmationHandle';
import { listingCountryCode } from '../listing/listingCountry';
import { AddressField } from './AddressField';
import { saveBuyerAddress } from './buyerAddress';
import { addressFields, buyerDeliveryAddressSchema, noAddress } from './buyerDeliveryAddressSchema';
import { countryNameOf } from './countryNames';
import { canChangeCountry } from './delivery';

export interface DeliveryPageHandle {
  goBack: () => void;
}

interface Props {
  /** The country of the listing. */
  country?: string;
  deliveryOption: DeliveryOption;
  deliveryAddress?: Partial<BuyerAddress>;
  /** Called once the page has slid away. */
  onClosed: () => void;
  ref: Ref<DeliveryPageHandle>;
}

const slide = (offset: Animated.Value, toValue: number) =>
  Animated.timing(offset, { toValue, duration: 150, useNativeDriver: Platform.OS !== 'web' });

const trimmed = (address: BuyerAddress): BuyerAddress => ({
  ...noAddress,
  ...Object.fromEntries(addressFields.map((field) => [field, address[field].trim()])),
});

/** The form for the delivery address. It slides over the order summary. */
export function BuyerDeliveryAddress({ country, deliveryOption, deliveryAddress, onClosed, ref }: Props) {
  const { t, i18n } = useTranslation();
  const dispatch = useAppDispatch();
  const { width } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const [offset] = useState(() => new Animated.Value(width));
  const isCountryFixed = !canChangeCountry(deliveryOption);
  const form = useForm<BuyerAddress>({
    defaultValues: {
      ...noAddress,
      ...deliveryAddress,
      ...(isCountryFixed && { country: countryNameOf(country, i18n.language) }),
    },
    mode: 'onTouched',
    resolver: buyerDeliveryAddressSchema(listingCountryCode(country)),
  });
  const { isDirty } = useFormState({ control: form.control });

  usePictureChange(true);
  useEffect(() => slide(offset, 0).start(), [offset]);
  const slideOut = () => {
    dialogs.dismissKeyboard();
    // A cross that closes the whole checkout takes the place of the back arrow. A second quick press must not hit it.
    pictureChanged();
    slide(offset, width).start(onClosed);
  };

  const ask = useBackConfirmationHandle({ callback: slideOut });
  const goBack = () => (isDirty ? ask() : slideOut());
  useAskBeforeLeaving(isDirty, ask, { isInModal: true });
  useImperativeHandle(ref, () => ({ goBack }));

  const submit = form.handleSubmit((address) => {
    dispatch(saveBuyerAddress(trimmed(address)));
    slideOut();
  });
  const editableFields = addressFields.filter((field) => !(isCountryFixed && field === 'country'));
  /** Goes to the next field, or submits the form after the last one. */
  const returnKeyHandler = (field: keyof BuyerAddress) => {
    const next = editableFields[editableFields.indexOf(field) + 1];
    return next ? () => form.setFocus(next) : submit;
  };

  return (
    <Animated.View style={[styles.page, { paddingTop: top, transform: [{ translateX: offset }] }]}>
      <Header leftComponent={<HeaderBack onPressHandler={goBack} />} title={t('checkoutModal.title')} />
      <FormScroll contentContainerStyle={[styles.form, { paddingBottom: bottom + 24 }]}>
        {addressFields.map((field) => (
          <AddressField
            disabled={!editableFields.includes(field)}
            form={form}
            key={field}
            name={field}
            onSubmitEditing={returnKeyHandler(field)}
            returnKeyType={field === 'phoneNo' ? 'done' : 'next'}
          />
        ))}
        <View style={styles.end}>
          <ModalActionButtonContainer
            active
            label={t('checkoutModal.buyerDeliveryAddress.addDeliveryAddress')}
            onPress={submit}
          />
        </View>
      </FormScroll>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, zIndex: 6, backgroundColor: COLORS.white },
  end: { marginTop: 16 },
  form: { gap: 8, paddingHorizontal: 16, paddingTop: 8 },
});
