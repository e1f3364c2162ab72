/*
 * Builds the title bar of the listing form, whose title depends on two choices: fundraiser or
 * sale, and new or edited.
 */
import { Header } from '@/components/Header';
import { HeaderBack } from '@/components/HeaderBack';
import { useTranslation } from '@/i18n/i18n';

interface Props {
  isDonation: boolean;
  isEditing: boolean;
  handleClose: () => void;
}

export function SalesFormHeader({ isDonation, isEditing, handleClose }: Props) {
  const { t, i18n } = useTranslation();
  // The word goes into the middle of a title, as in "Edit fundraiser", so it is lowered by the
  // rules of the app's language.
  const type = t(`post.selectType.${isDonation ? 'donation' : 'salesPost'}`).toLocaleLowerCase(i18n.language);
  return (
    <Header
      leftComponent={<HeaderBack onPressHandler={handleClose} />}
      title={t(isEditing ? 'app.editSalesPost' : 'app.createSalesPost', { type })}
    />
  );
}
