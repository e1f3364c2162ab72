/*
 * Renders the invitation button and, once per device storage, a tip that is anchored to it.
 * Pressing runs the sharing hook through a guard against repeated presses, and the hook's loading
 * flag swaps the icon for a spinner. The tip depends on the viewer's identity and on a stored
 * mark.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { getItem, setItem, STORAGE_KEYS } from '@/app/storage';
import { CustomText } from '@/components/CustomText';
import { ShareIcon } from '@/components/icons/ShareIcon';
import { Loading } from '@/components/Loading';
import { Popover } from '@/components/Popover';
import { useOnePress } from '@/components/useOnePress';
import { NewBadge } from '@/features/people/public/NewBadge';
import { useTranslation } from '@/i18n/i18n';
import { useAppSelector } from '@/state/hooks';
import { selectViewerIdentity } from '@/state/users/selectors';

import { IconAction } from './IconAction';
import { useReferralShareProfile } from './useReferralShareProfile';

/** Shares the viewer's invitation. The first time, a tip explains what it is good for. */
export function ReferralShareAction() {
  const { t } = useTranslation('profile');
  const { width } = useWindowDimensions();
  const [shareProfile, isLoading] = useReferralShareProfile();
  const [press] = useOnePress(shareProfile);
  const hasIdentity = useAppSelector((state) => Boolean(selectViewerIdentity(state)));
  // The ref sits on the outer box, which stays mounted while icon and spinner change places, so
  // the tip keeps its anchor.
  const anchor = useRef<View>(null);
  const [isTipOpen, setIsTipOpen] = useState(false);

  useEffect(() => {
    // Without an identity nothing is read or marked. The effect runs again once there is one.
    if (!hasIdentity) return;
    void getItem(STORAGE_KEYS.userReferralPopover).then((stored) => {
      if (stored === 'true') return;
      setIsTipOpen(true);
      // Marked on opening and not on closing, so a tip that was never closed does not return
      // either.
      void setItem(STORAGE_KEYS.userReferralPopover, 'true');
    });
  }, [hasIdentity]);

  // The tip takes 60% of the window: 240 on a width of 400.
  return (
    <View ref={anchor} style={styles.button}>
      {isLoading ? (
        <Loading color={COLORS.black} size={24} />
      ) : (
        <IconAction label={t('share')} onPress={press} testID="actions-share">
          <NewBadge />
          <ShareIcon height={24} width={24} />
        </IconAction>
      )}
      {isTipOpen && (
        <Popover anchor={anchor} onClose={() => setIsTipOpen(false)} width={width * 0.6}>
          <CustomText style={styles.tip}>{t('userReferralTip')}</CustomText>
        </Popover>
      )}
    </View>
  );
}

/**
 * The box has the size of the icon button, so the header does not shift when the smaller spinner
 * replaces it.
 */
const styles = StyleSheet.create({
  button: { minWidth: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  tip: { padding: 10, fontSize: 14, lineHeight: 21 },
});
