import { PageModal } from '@/components/PageModal';
import { useTranslation } from '@/i18n/i18n';
import type { CategoryRecord } from '@/state/records/category';

import { CuisinePicker } from './CuisinePicker';

interface Props {
  visible: boolean;
  /** The initial choice, in the order of choosing. */
  cuisines?: CategoryRecord[];
  updateCuisines: (cuisines: CategoryRecord[]) => void;
  /** Called whenever the picker closes, even after a choice was applied. */
  closeModal: () => void;
}

/** The cuisine picker as a modal over a form. */
export function CuisinesModal({ visible, cuisines, updateCuisines, closeModal }: Props) {
  const { t } = useTranslation('cuisines');
  const apply = (chosen: CategoryRecord[]) => {
    updateCuisines(chosen);
    closeModal();
  };
  return (
    <PageModal onClose={closeModal} title={t('header')} visible={visible}>
      <CuisinePicker cuisines={cuisines} onApply={apply} />
    </PageModal>
  );
}
