import { COLORS } from '@/app/constants/colors';
import { Header } from '@/components/Header';
import { useTranslation } from '@/i18n/i18n';

import { HeaderPill, PILL_WIDTH } from '../public/HeaderPill';

interface Props {
  title: string;
  /** Nothing is answered yet. */
  canSkip: boolean;
  /** Draws a spinner; the button can be pressed all the same. */
  isBusy?: boolean;
  onSkip: () => void;
  onSubmit: () => void;
}

/** The title of questions that nobody has to answer, and the way on. */
export function OptionalHeader({ title, canSkip, isBusy = false, onSkip, onSubmit }: Props) {
  const { t } = useTranslation();
  const color = canSkip ? COLORS.liquorice.p100 : COLORS.white;
  return (
    <Header
      rightComponent={
        <HeaderPill
          backgroundColor={canSkip ? COLORS.liquorice.p40 : COLORS.tangerine.p100}
          color={color}
          isBusy={isBusy}
          label={t(canSkip ? 'app.skip' : 'app.submit')}
          onPress={canSkip ? onSkip : onSubmit}
          spinnerColor={color}
          testID="SkipButton"
        />
      }
      rightWidth={PILL_WIDTH}
      title={title}
      titleLeft
    />
  );
}
