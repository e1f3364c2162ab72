import { useAppSelector } from '@/state/hooks';
import { selectViewer } from '@/state/users/selectors';

/** The viewer's own id in the chat. */
export const useViewerStreamId = (): string | undefined => useAppSelector((state) => selectViewer(state).streamId);
