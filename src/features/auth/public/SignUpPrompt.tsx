import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { COLORS } from '@/app/constants/colors';
import { useTexts } from '@/i18n/useTexts';
import { navigateToAuth } from '@/navigation/navigateToAuth';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { engagementActions } from '@/tracking/vocabulary';

import { PlusWithoutCircleIcon } from './PlusWithoutCircleIcon';
import { SectionButtonTextIcon } from './SectionButtonTextIcon';

const glyph = (name: 'person' | 'notifications' | 'view-day' | 'auto-awesome', size: number) => (
  <MaterialIcons color={COLORS.white} name={name} size={size} />
);

/** What each screen says to a visitor; the last row serves every other one. */
const contents = {
  profile: { icon: glyph('person', 28), text: 'profileBodyText', button: 'signUpButtonText' },
  create_review: {
    icon: <PlusWithoutCircleIcon color={COLORS.white} />,
    text: 'postReviewBodyText',
    button: 'signUpButtonText',
  },
  activity: {
    icon: glyph('notifications', 28),
    text: 'activityNoPermissionBodyText',
    button: 'activityButtonText',
  },
  feed: { icon: glyph('view-day', 24), text: 'yourFeedBodyText', button: 'signUpButtonText' },
  others: { icon: glyph('auto-awesome', 24), text: 'impactBodyText', button: 'signUpButtonText' },
} as const;

const contentOf = (screen: string) =>
  Object.hasOwn(contents, screen) ? contents[screen as keyof typeof contents] : contents.others;

interface Props {
  /** The analytics name of the screen that shows it. */
  screen: string;
  /** Instead of the screen's own sentence. */
  text?: string;
  showButton?: boolean;
  /** Instead of opening the sign-up. */
  buttonFunction?: () => void;
}

/** Stands where a screen has nothing to show to a visitor. */
export function SignUpPrompt({ screen, text, showButton = true, buttonFunction }: Props) {
  const texts = useTexts().notLoggedInSection;
  const content = contentOf(screen);
  const isActivity = screen === 'activity';

  useFocusEffect(
    useCallback(() => {
      if (isActivity) return;
      void sendEvent({ event: EVENT_NAMES.auth.viewSignUpPrompt, data: { screen_name: screen } });
    }, [isActivity, screen]),
  );

  const press = () => {
    if (buttonFunction) buttonFunction();
    else void navigateToAuth({ screen, engagement_action: engagementActions.signupButton });
    void sendEvent(
      isActivity
        ? {
            event: EVENT_NAMES.permissions.viewPermissionsPrompt,
            data: { screen: 'activity', modal_type: 'turn on notification' },
          }
        : {
            event: EVENT_NAMES.auth.initiateSignUp,
            data: { screen_name: screen, authentication_mode: 'email' },
          },
    );
  };

  return (
    <SectionButtonTextIcon
      buttonFunction={press}
      buttonText={texts[content.button]}
      icon={content.icon}
      showButton={showButton}
      text={text || texts[content.text]}
    />
  );
}
