import { HeaderPill } from '@/components/HeaderPill';

import type { SaveStatus } from './useSaving';

interface Props {
  label: string;
  /** Changes only the look: the button can be pressed either way. */
  isActive: boolean;
  status: SaveStatus;
  onPress: () => void;
}

/** The button in the header of a form, which also shows the progress of the save. */
export const SubmitControl = ({ label, isActive, status, onPress }: Props) => (
  <HeaderPill
    disabled={status !== 'editing'}
    isBusy={status === 'saving'}
    isDone={status === 'saved'}
    label={label}
    look={isActive || status !== 'editing' ? 'primary' : 'unreadyInHeader'}
    onPress={onPress}
  />
);
