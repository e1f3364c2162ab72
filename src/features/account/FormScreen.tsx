import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { askToDropChanges } from '@/components/forms/askToDropChanges';
import { Header } from '@/components/Header';
import { HeaderBack } from '@/components/HeaderBack';
import { useAndroidBackButton } from '@/components/useAndroidBackButton';
import { useTapBack } from '@/components/useTapBack';
import type { AnalyticsScreens } from '@/navigation/leaving';
import { useAskBeforeLeaving } from '@/navigation/useAskBeforeLeaving';
import { useAppSelector } from '@/state/hooks';
import { selectViewerId } from '@/state/users/selectors';

import { MemberOnly } from './public/MemberOnly';

interface Props extends AnalyticsScreens {
  /** The analytics name of the screen. */
  screen: string;
  title: string;
  /** Something was entered that is neither saved nor being saved. */
  hasChanges?: boolean;
  submit?: ReactNode;
  children?: ReactNode;
}

/** The frame of a form about the member's own account: its header, and the question before changes are dropped. */
export function FormScreen({ title, hasChanges = false, submit, children, ...wayBack }: Props) {
  const isMember = useAppSelector((state) => selectViewerId(state) !== undefined);
  const goBack = useTapBack(wayBack);
  useAndroidBackButton(goBack);
  useAskBeforeLeaving(hasChanges, askToDropChanges);
  return (
    <SafeAreaView edges={['top']} style={styles.screen}>
      <Header
        leftComponent={<HeaderBack onPressHandler={goBack} />}
        rightComponent={isMember && submit}
        title={title}
      />
      <MemberOnly screen={wayBack.screen}>{children}</MemberOnly>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: COLORS.white } });
