import FontAwesome from '@expo/vector-icons/FontAwesome';

import { COLORS } from '@/app/constants/colors';
import { useTranslation } from '@/i18n/i18n';

import { NothingHere } from '../NothingHere';

/** Says that a member has no lists, or tells the viewer how to begin one. */
export function NoCollections({ isViewer }: { isViewer: boolean }) {
  const { t } = useTranslation('collections.noCollections');
  const howToBegin = (
    <>
      {t('yourself1')} <FontAwesome color={COLORS.liquorice.p80} name="bookmark-o" size={14} />
      {t('yourself2')}
    </>
  );
  return <NothingHere share={isViewer ? 0.8 : 0.6} text={isViewer ? howToBegin : t('member')} />;
}
