import { FetchingData } from '@/components/FetchingData';
import { useTranslation } from '@/i18n/i18n';

/** Shown instead of the page of a member who does not exist, or not any more. */
export const UserNotFound = () => <FetchingData hideLoading text={useTranslation('profile').t('notFound')} />;
