import { NavigationService } from '@/navigation/NavigationService';

/** How many screens lie between the one in front and the one from which something is being saved. */
const stepsBack: Readonly<Record<string, number>> = { AddToCollection: 1, CreateNewCollection: 2 };

/** Leads back to where saving began. Whoever has left by themselves stays where they are. */
export function closeSavingScreens(): void {
  const steps = stepsBack[NavigationService.getRouteName() ?? ''] ?? 0;
  for (let step = 0; step < steps; step += 1) NavigationService.back();
}
