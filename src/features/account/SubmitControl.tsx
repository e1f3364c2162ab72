import { ModalActionButtonContainer } from '@/components/ModalActionButtonContainer';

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
  <ModalActionButtonContainer
    active={isActive || status !== 'editing'}
    done={status === 'saved'}
    height={32}
    isLoading={status === 'saving'}
    label={label}
    labelFontSize={13}
    onPress={onPress}
  />
);
