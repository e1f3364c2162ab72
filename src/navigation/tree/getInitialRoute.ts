import { readItem, STORAGE_KEYS } from '@/app/storage';
import { newMember } from '@/services/auth/newMember';

/** The first screen: the welcome, the interests of a new member, or the app itself. */
export function getInitialRoute(): 'Main' | 'OnboardingStack' | 'SignUpIntro' {
  const isSignedIn = Boolean(readItem(STORAGE_KEYS.token) && readItem(STORAGE_KEYS.username));
  const isOnboardingDue = newMember.is(readItem(STORAGE_KEYS.username));
  if (isSignedIn && !isOnboardingDue) return 'Main';
  if (readItem(STORAGE_KEYS.isSignUpSeen)) return isSignedIn ? 'OnboardingStack' : 'Main';
  return 'SignUpIntro';
}
