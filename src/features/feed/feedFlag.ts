import { readItem } from '@/app/storage';

/** Whether the viewer gets the personalised feed, as stored when the flag was last read. */
export const isFeedPersonalised = (): boolean => readItem('flag-personalised-feed') === 'true';
