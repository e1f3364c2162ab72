import { FetchingData } from '@/components/FetchingData';
import { useTranslation } from '@/i18n/i18n';

/** Takes the place of a page whose member is not there, or not any more. */
export const UserNotFound = () => <FetchingData hideLoading text={useTranslation('profile').t('notFound')} />;
