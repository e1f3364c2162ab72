import { readItem } from '@/app/storage';

/** Which feed the viewer gets, as it was kept when the flag was last read. */
export const isFeedPersonalised = (): boolean => readItem('flag-personalised-feed') === 'true';
