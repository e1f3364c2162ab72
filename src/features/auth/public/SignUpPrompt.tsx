import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { COLORS } from '@/app/constants/colors';
import { ShapeIcon } from '@/components/icons/ShapeIcon';
import { SparkleIcon } from '@/components/icons/SparkleIcon';
import { useTexts } from '@/i18n/useTexts';
import { navigateToAuth } from '@/navigation/navigateToAuth';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { engagementActions } from '@/tracking/vocabulary';

import { PlusWithoutCircleIcon } from './PlusWithoutCircleIcon';
import { SectionButtonTextIcon } from './SectionButtonTextIcon';

const shapes = {
  person: 'M12 4a4 4 0 1 1 0 8 4 4 0 0 1 0-8zM4 20v-1.2C4 15.6 7.6 14 12 14s8 1.6 8 4.8V20z',
  bell: 'M12 2.6a1.4 1.4 0 0 1 1.4 1.4v.6c2.9.6 4.7 3 4.7 6v4.6l1.9 2.3v.9H4v-.9l1.9-2.3v-4.6c0-3 1.8-5.4 4.7-6V4A1.4 1.4 0 0 1 12 2.6zM9.8 19.8h4.4a2.2 2.2 0 0 1-4.4 0z',
  cards: 'M4 4h16v1.8H4zM4 8h16v8H4zM4 18.2h16V20H4z',
};

const drawIcon = (name: keyof typeof shapes, size: number) => (
  <ShapeIcon box={24} color={COLORS.white} height={size} shape={shapes[name]} width={size} />
);

/** What each screen says to a visitor; `others` is for all screens that are not named. */
const contents = {
  profile: { icon: drawIcon('person', 28), text: 'profileBodyText', button: 'signUpButtonText' },
  create_review: {
    icon: <PlusWithoutCircleIcon color={COLORS.white} />,
    text: 'postReviewBodyText',
    button: 'signUpButtonText',
  },
  activity: {
    icon: drawIcon('bell', 28),
    text: 'activityNoPermissionBodyText',
    button: 'activityButtonText',
  },
  feed: { icon: drawIcon('cards', 24), text: 'yourFeedBodyText', button: 'signUpButtonText' },
  others: {
    icon: <SparkleIcon color={COLORS.white} height={24} width={24} />,
    text: 'impactBodyText',
    button: 'signUpButtonText',
  },
} as const;

const contentOf = (screen: string) =>
  Object.hasOwn(contents, screen) ? contents[screen as keyof typeof contents] : contents.others;

interface Props {
  /** The analytics name of the screen that shows the prompt. */
  screen: string;
  /** Replaces the sentence in `contents`. */
  text?: string;
  showButton?: boolean;
  /** Called in place of opening the sign-up. */
  buttonFunction?: () => void;
}

/** Shown where a screen has nothing for a visitor. */
export function SignUpPrompt({ screen, text, showButton = true, buttonFunction }: Props) {
  const texts = useTexts().notLoggedInSection;
  const content = contentOf(screen);
  // On the activity screen, the button opens the phone's notification settings instead of the sign-up.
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
