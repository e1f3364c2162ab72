import { getItem, STORAGE_KEYS } from '@/app/storage';
import { storedLogIn } from '@/app/storedLogIn';

/** The first screen: the welcome, the interests of a new member, or the app itself. */
export async function getInitialRoute(): Promise<'Main' | 'OnboardingStack' | 'SignUpIntro'> {
  const isSignedIn = Boolean(await storedLogIn());
  const isOnboardingDue = Boolean(await getItem(STORAGE_KEYS.showOnboarding));
  if (isSignedIn && !isOnboardingDue) return 'Main';
  if (await getItem(STORAGE_KEYS.isSignUpSeen)) return isSignedIn ? 'OnboardingStack' : 'Main';
  return 'SignUpIntro';
}
