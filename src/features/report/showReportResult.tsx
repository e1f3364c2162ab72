import { COLORS } from '@/app/constants/colors';
import { DropdownBanner } from '@/components/DropdownBanner';
import { showFlashMessage } from '@/components/flash/showFlashMessage';
import { i18n } from '@/i18n/i18n';

/** Shows the outcome of a report over another screen. The message about a failure stays until it is pressed. */
export function showReportResult(hasArrived: boolean, goBack?: () => void): void {
  if (!hasArrived) {
    const message = i18n.t('report.submitError');
    showFlashMessage({ autoHide: false, backgroundColor: COLORS.hint, message, onPress: goBack });
    return;
  }
  showFlashMessage({
    renderCustomContent: () => (
      <DropdownBanner
        icon="check-circle"
        iconColor={COLORS.pesto.p75}
        iconSize={30}
        message={i18n.t('review.reportReceived1')}
      />
    ),
  });
}
