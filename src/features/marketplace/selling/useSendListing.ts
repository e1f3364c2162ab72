import type { FieldErrors } from 'react-hook-form';

import type { useDraftPreview } from '@/features/reviews/public/useDraftPreview';
import { useTranslation } from '@/i18n/i18n';
import { dialogs } from '@/platform/dialogs';
import { hasPendingMedia } from '@/services/media/mediaDraft';
import { useAppDispatch } from '@/state/hooks';
import type { SalesPostDraft } from '@/state/reviews/salesPost';

import { useKeyboardStatus } from '@/components/useKeyboardStatus';
import type { SalesPostFormValues } from '../form/listingRules';
import { withDefaults } from './deliveryDefaults';
import type { FormProps } from './formProps';
import { postButtonHandler } from './postButtonHandler';

interface Props extends FormProps {
  draft: SalesPostDraft;
  /** The payment service can pay the seller. */
  isOnboarded: boolean;
  preview: ReturnType<typeof useDraftPreview>;
  /** Called with the invalid fields, or with none if only the photos are missing. */
  scrollToInvalid: (fields: (keyof SalesPostFormValues)[]) => void;
}

/** Returns the handler of the form's button, which sends the listing, or shows what is missing. */
export function useSendListing({ form, draft, isOnboarded, preview, scrollToInvalid }: Props): () => void {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { isKeyboardShown } = useKeyboardStatus();

  const send = (values: SalesPostFormValues) => {
    if (draft.images.length === 0) {
      scrollToInvalid([]);
      return;
    }
    const deliveryOptions = withDefaults(values.deliveryOptions, t, values.price.currency);
    const linkPreview = preview.isLoading ? undefined : (preview.linkPreview ?? {});
    dispatch(postButtonHandler({ values: { ...values, deliveryOptions }, draft, linkPreview }));
  };
  const showErrors = (errors: FieldErrors<SalesPostFormValues>) =>
    scrollToInvalid(Object.keys(errors) as (keyof SalesPostFormValues)[]);

  return () => {
    dialogs.dismissKeyboard();
    // If the keyboard is open, the first press only closes it.
    if (isKeyboardShown || !isOnboarded || hasPendingMedia(draft) || draft.loading) return;
    void form.handleSubmit(send, showErrors)();
  };
}
