import { getItem, STORAGE_KEYS } from '@/app/storage';

/** The first screen: the welcome, the interests of a new member, or the app itself. */
export async function getInitialRoute(): Promise<'Main' | 'OnboardingStack' | 'SignUpIntro'> {
  const token = await getItem(STORAGE_KEYS.token);
  const username = await getItem(STORAGE_KEYS.username);
  const isSignedIn = Boolean(token && username);
  const isOnboardingDue = Boolean(await getItem(STORAGE_KEYS.showOnboarding));
  if (isSignedIn && !isOnboardingDue) return 'Main';
  if (await getItem(STORAGE_KEYS.isSignUpSeen)) return isSignedIn ? 'OnboardingStack' : 'Main';
  return 'SignUpIntro';
}
