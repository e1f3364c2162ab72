import { Trouble } from '../errors/Trouble';

/** In place of a page that does not come. */
export const SeamlessWebViewError = ({ handleRefresh }: { handleRefresh: () => void }) => (
  <Trouble onRetry={handleRefresh} />
);
