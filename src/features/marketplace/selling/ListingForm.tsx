/*
 * Lays out the fields of a listing or fundraiser and sends them. The field components read and
 * write through the shared `form`, while the photos, the id and the sending state come from the
 * draft. Parts that can be scrolled to register their views by name with `setPart`, and both a
 * failed attempt to send and the start of tagging use those names. While somebody types a tag, the
 * suggestions take over the space of the parts above the description.
 */
import { useEffect, useEffectEvent, useId, useRef } from 'react';
import { useFormState } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { FieldsScroll } from '@/components/forms/FieldsScroll';
import { useIsCramped } from '@/components/useIsCramped';
import { NextButton } from '@/features/posting/public/NextButton';
import { SelectedMedia } from '@/features/posting/public/SelectedMedia';
import { SustainabilityLabels } from '@/features/posting/public/SustainabilityLabels';
import { DraftLinkPreview } from '@/features/reviews/public/DraftLinkPreview';
import { useDraftPreview } from '@/features/reviews/public/useDraftPreview';
import { useTranslation } from '@/i18n/i18n';
import { ROUTE_NAMES } from '@/navigation/routes';
import type { ColouredInputHandle } from '@/platform/colouredInput.types';
import { hasPendingMedia } from '@/services/media/mediaDraft';
import { handleGalleryPermissions } from '@/services/permissions/handleGalleryPermissions';
import type { SalesPostDraft } from '@/state/reviews/salesPost';
import { screens } from '@/tracking/vocabulary';

import { InputError } from '../form/InputError';
import { canSubmitSalesPost } from '../form/listingRules';
import { CategoryChips } from './CategoryChips';
import { DeliveryOptions } from './DeliveryOptions';
import { DescriptionInput } from './DescriptionInput';
import { FinePrint } from './FinePrint';
import { FormSection, sectionHeading } from './FormSection';
import { ListingPrice } from './ListingPrice';
import { ListingSuggestions } from './ListingSuggestions';
import { QuantityOptions } from './QuantityOptions';
import { SalesPostFormSlider } from './SalesPostFormSlider';
import { StripeOnboardingStatus } from './StripeOnboardingStatus';
import { TitleInput } from './TitleInput';
import { useListingForm } from './useListingForm';
import { useScrollToPart } from './useScrollToPart';
import type { SellerAccountState } from './useSellerAccount';
import { useSendListing } from './useSendListing';

interface Props {
  draft: SalesPostDraft;
  account: SellerAccountState;
  /** The currency of the price. */
  currency: string;
  /** Whether suggestions are shown for the word that is being typed in the description. */
  isTagging: boolean;
}

/**
 * `ListingEditor` mounts this anew for another draft id or currency, so within one mount both stay
 * the same.
 */
export function ListingForm({ draft, account, currency, isTagging }: Props) {
  const { t } = useTranslation();
  const form = useListingForm(draft, currency);
  // react-hook-form subscribes a component to just those flags that it reads, so the destructuring
  // here is what keeps the button up to date.
  const { isValid, isDirty, isSubmitted } = useFormState({ control: form.control });
  const preview = useDraftPreview(draft);
  const { _id, images, isDonation = false, loading } = draft;
  // Passed to the button apart from `loading`, which stands for sending the listing itself.
  const isUploading = hasPendingMedia(draft);
  // For the button, an untouched form counts as valid until the first try shows its errors.
  const seemsValid = isValid || !(isDirty || isSubmitted);

  // A draft with an `_id` reports the editing screen, any other the creating one. Both name the
  // listing form as the next screen.
  const chooseMedia = () =>
    handleGalleryPermissions({
      screen: _id ? screens.editPost : screens.createPost,
      type: 'sales',
      nextScreen: ROUTE_NAMES.LISTING,
    });

  const { scroll, content, setPart, scrollToFirst, scrollToPhotos } = useScrollToPart();
  const handlePostButton = useSendListing({
    form,
    draft,
    isOnboarded: account.isOnboarded,
    preview,
    // Photos belong to the draft, so they are checked here and not looked up among the invalid
    // fields. They come first because they stand at the top: without photos and without a title
    // the form scrolls to the photos, with one photo it scrolls to the title.
    scrollToInvalid(fields) {
      if (images.length === 0) scrollToPhotos();
      else void scrollToFirst(fields);
    },
  });

  // `DescriptionInput` gets this as its handle and `ListingSuggestions` as its field, which
  // connects the suggestions to the input they belong to.
  const description = useRef<ColouredInputHandle>(null);
  // The same id goes to the suggestions and to the input, and must match in both.
  const suggestionsId = useId();
  const isCramped = useIsCramped();
  /** On a small phone, there is only room for the suggestions and two lines of the description. */
  const isCompact = isCramped && isTagging;
  // An effect event, so that the effect depends on `isTagging` alone and scrolls when tagging
  // starts, not after each typed letter. Effects run after the views are attached, so the
  // suggestions are already registered under their name by then.
  const showSuggestions = useEffectEvent(() => void scrollToFirst(['suggestions']));
  useEffect(() => {
    if (isTagging) showSuggestions();
  }, [isTagging]);

  // The names given to `setPart` have to match the field names passed to `scrollToFirst`, or an
  // invalid field cannot be found. `setPart` also gets null when a part is unmounted. A fundraiser
  // leaves out the categories, the slider, the quantity and the delivery options, so those parts
  // are not registered for it. In the compact layout the title is hidden by style instead of being
  // removed, which keeps its input mounted.
  return (
    <FieldsScroll ref={scroll}>
      <View ref={content} style={styles.fields}>
        <FormSection label={t('media.titleWithoutVideos')}>
          <SelectedMedia handlePress={chooseMedia} type="sales" />
          {isSubmitted && images.length === 0 && <InputError text={t('post.errors.images')} />}
        </FormSection>
        {isTagging && (
          <View
            ref={(view) => setPart('suggestions', view)}
            style={[styles.suggestions, isCompact && styles.compactSuggestions]}
          >
            <ListingSuggestions draft={draft} field={description} form={form} id={suggestionsId} />
          </View>
        )}
        {/* Hidden on a small phone, where it would push the description under the keyboard. */}
        {images.length === 0 && !isTagging && !isCramped && <DraftLinkPreview {...preview} />}
        <View ref={(view) => setPart('title', view)} style={isCompact && styles.hidden}>
          <TitleInput form={form} isDonation={isDonation} />
        </View>
        <View ref={(view) => setPart('description', view)}>
          <DescriptionInput
            form={form}
            handle={description}
            isCompact={isCompact}
            isDonation={isDonation}
            suggestionsId={suggestionsId}
          />
        </View>
        {!isDonation && (
          <>
            <SustainabilityLabels
              chosen={draft.sustainabilityLabels}
              headerStyle={sectionHeading}
              onChange={(labels) =>
                form.setValue('sustainabilityLabels', labels, { shouldDirty: true, shouldTouch: true })
              }
              screen={ROUTE_NAMES.LISTING}
              type="listing"
            />
            <View ref={(view) => setPart('categories', view)}>
              <CategoryChips form={form} />
            </View>
          </>
        )}
        <View ref={(view) => setPart('price', view)}>
          <ListingPrice form={form} isDonation={isDonation} />
        </View>
        {!isDonation && (
          <>
            <SalesPostFormSlider form={form} />
            <QuantityOptions form={form} />
            <View ref={(view) => setPart('deliveryOptions', view)}>
              <DeliveryOptions form={form} />
            </View>
          </>
        )}
        <StripeOnboardingStatus {...account} />
        <View style={styles.send}>
          <NextButton
            accessibilityLabel="postButton"
            canProceed={canSubmitSalesPost({ isValid: seemsValid, isOnboardedOnStripe: account.isOnboarded, images })}
            handleNext={handlePostButton}
            isUploadingPhotos={isUploading}
            isUploadingPost={loading}
            label={t(_id ? 'app.done' : 'app.submit')}
          />
        </View>
        <FinePrint isDonation={isDonation} />
      </View>
    </FieldsScroll>
  );
}

/**
 * The margin of -16 cancels the padding of `fields`, so the suggestions reach both edges of the
 * screen. `compactSuggestions` comes later in the style array, so its height of 104 replaces 168.
 */
const styles = StyleSheet.create({
  fields: { gap: 24, paddingHorizontal: 16, paddingTop: 8, paddingBottom: 32 },
  send: { alignItems: 'center' },
  // As high as the header, which is hidden meanwhile, and the photos, which are scrolled away. So the fields below stay
  // where they are.
  suggestions: { height: 168, marginHorizontal: -16 },
  compactSuggestions: { height: 104 },
  hidden: { display: 'none' },
});
