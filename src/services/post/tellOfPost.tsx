import { COLORS } from '@/app/constants/colors';
import type { LanguageCode } from '@/app/constants/languageCodes';
import { DropdownBanner } from '@/components/DropdownBanner';
import { showFlashMessage } from '@/components/flash/showFlashMessage';
import { COPY } from '@/i18n/copy';
import { i18n } from '@/i18n/i18n';
import { NavigationService } from '@/navigation/NavigationService';

const openPost = (_id: string) => () =>
  void NavigationService.navigate({ name: 'Review', params: { review: { _id } } });

/** Says that a post is published. Only for posts without an open form, whose closing would say the same. */
export function tellOfPost(_id: string, language: LanguageCode = i18n.language): void {
  const message = COPY[language].post.success.repost;
  showFlashMessage({
    duration: 5000,
    onPress: openPost(_id),
    renderCustomContent: () => (
      <DropdownBanner
        icon="check-circle"
        iconColor={COLORS.pesto.p75}
        iconSize={30}
        iconStyle="regular"
        message={message}
      />
    ),
  });
}

/** Says that a post has arrived after its member had discarded it. A press leads to it, where they can delete it. */
export const tellOfUnwanted = (_id: string, message: 'post.unsent.arrived' | 'post.unsent.changesArrived'): void =>
  showFlashMessage({
    autoHide: false,
    backgroundColor: COLORS.hint,
    message: i18n.t(message),
    onPress: openPost(_id),
  });
