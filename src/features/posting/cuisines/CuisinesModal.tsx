import { PageModal } from '@/components/PageModal';
import { useTranslation } from '@/i18n/i18n';
import type { CategoryRecord } from '@/state/records/category';

import { CuisinePicker } from './CuisinePicker';

interface Props {
  visible: boolean;
  /** Chosen before, in the order of choice. */
  cuisines?: CategoryRecord[];
  updateCuisines: (cuisines: CategoryRecord[]) => void;
  /** Hears of every way out, also after a choice was applied. */
  closeModal: () => void;
}

/** The picker over a form that stays as it is. */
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
