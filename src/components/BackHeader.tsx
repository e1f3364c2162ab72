import type { AnalyticsScreens } from '@/navigation/leaving';

import { Header } from './Header';
import { HeaderBack } from './HeaderBack';
import { useTapBack } from './useTapBack';

/** A header with a title and a back button. */
export const BackHeader = ({ title, ...analyticsScreens }: AnalyticsScreens & { title: string }) => (
  <Header leftComponent={<HeaderBack onPressHandler={useTapBack(analyticsScreens)} />} title={title} />
);
