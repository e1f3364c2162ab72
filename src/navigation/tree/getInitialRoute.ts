import { readItem, STORAGE_KEYS } from '@/app/storage';
import { newMembers } from '@/services/auth/newMembers';

/** The first route: the welcome screen, the onboarding of a new member, or the tabs. */
export function getInitialRoute(): 'Main' | 'OnboardingStack' | 'SignUpIntro' {
  const isSignedIn = Boolean(readItem(STORAGE_KEYS.token) && readItem(STORAGE_KEYS.username));
  const isOnboardingDue = newMembers.has(readItem(STORAGE_KEYS.username));
  if (isSignedIn && !isOnboardingDue) return 'Main';
  if (readItem(STORAGE_KEYS.isSignUpSeen)) return isSignedIn ? 'OnboardingStack' : 'Main';
  return 'SignUpIntro';
}
