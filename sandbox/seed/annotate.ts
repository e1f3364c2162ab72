import type { TaggedEntity } from '@/state/records/review';

import type { World } from '../world/World';

/** Marks the members and hashtags that a text names, in the same format as the app when it posts. */
export function annotate({ people, hashtags }: World, text: string): { annotatedText?: string; taggedEntities: TaggedEntity[] } {
  const taggedEntities: TaggedEntity[] = [];
  if (!/[@#]/.test(text)) return { taggedEntities };
  const annotatedText = text.replace(/([@#])([\w-]+)/g, (whole, trigger: string, name: string) => {
    const type = trigger === '#' ? 'hashtag' : 'user';
    const found = trigger === '#' ? hashtags.find((tag) => tag.name === name) : people.find(({ username }) => username === name);
    if (!found) return whole;
    taggedEntities.push({ id: found._id, type, name });
    return `${trigger}[${name}](${type}-${found._id})`;
  });
  return taggedEntities.length > 0 ? { annotatedText, taggedEntities } : { taggedEntities };
}
