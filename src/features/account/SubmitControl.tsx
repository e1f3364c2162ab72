import { HeaderPill } from '@/components/HeaderPill';

import type { SaveStatus } from './useSaving';

interface Props {
  label: string;
  /** Only the look: a press always counts. */
  isActive: boolean;
  status: SaveStatus;
  onPress: () => void;
}

/** The button in the header of a form, which also tells how its save stands. */
export const SubmitControl = ({ label, isActive, status, onPress }: Props) => (
  <HeaderPill
    disabled={status !== 'editing'}
    isBusy={status === 'saving'}
    isDone={status === 'saved'}
    label={label}
    look={isActive || status !== 'editing' ? 'primary' : 'disabled'}
    onPress={onPress}
  />
);
