import { StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { Header } from '@/components/Header';
import { HeaderPill } from '@/components/HeaderPill';
import { useTranslation } from '@/i18n/i18n';

interface Props {
  title: string;
  /** Whether nothing has been answered yet, so that the button says "Skip". */
  canSkip: boolean;
  /** Draws a spinner. The button can still be pressed. */
  isBusy?: boolean;
  onSkip: () => void;
  onSubmit: () => void;
}

/** The header of optional questions, with a button that skips or submits them. */
export function OptionalHeader({ title, canSkip, isBusy = false, onSkip, onSubmit }: Props) {
  const { t } = useTranslation();
  return (
    <Header
      rightComponent={
        <HeaderPill
          isBusy={isBusy}
          label={t(canSkip ? 'app.skip' : 'app.submit')}
          look={canSkip ? 'unselected' : 'primary'}
          onPress={canSkip ? onSkip : onSubmit}
          style={canSkip && styles.skip}
          testID="SkipButton"
        />
      }
      title={title}
    />
  );
}

const styles = StyleSheet.create({ skip: { backgroundColor: COLORS.liquorice.p40 } });
