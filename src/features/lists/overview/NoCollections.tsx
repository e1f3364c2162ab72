import FontAwesome from '@expo/vector-icons/FontAwesome';

import { COLORS } from '@/app/constants/colors';
import { EmptyList } from '@/components/longList/EmptyList';
import { useTranslation } from '@/i18n/i18n';

const pictureSize = { width: 280, height: 203 };

/** Says that a member has no lists, and the viewer how to begin one. */
export function NoCollections({ isViewer }: { isViewer: boolean }) {
  const { t } = useTranslation('collections.noCollections');
  const howToBegin = (
    <>
      {t('yourself1')} <FontAwesome color={COLORS.liquorice.p80} name="bookmark-o" size={14} />
      {t('yourself2')}
    </>
  );
  return <EmptyList picture="no_collections" pictureSize={pictureSize} text={isViewer ? howToBegin : t('member')} />;
}
