import type { RefObject } from 'react';
import type { UseFormReturn } from 'react-hook-form';

import { TagSuggestions } from '@/features/tagging/public/TagSuggestions';
import type { ColouredInputHandle } from '@/platform/colouredInput.types';
import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { SalesPostDraft } from '@/state/reviews/salesPost';

import type { SalesPostFormValues } from '../form/listingRules';

interface Props {
  draft: SalesPostDraft;
  form: UseFormReturn<SalesPostFormValues>;
  field: RefObject<ColouredInputHandle | null>;
}

/** Whom or what the word that is being typed in the description may mean. */
export function ListingSuggestions({ draft: { draftId, tagType, tagText, tagIndex }, form, field }: Props) {
  const dispatch = useAppDispatch();
  const hashtags = useAppSelector((state) => state.hashtags.comment);
  const users = useAppSelector((state) => state.users.comment);

  const cancel = () => dispatch(services.listing.write(draftId, { tagType: '', tagText: '', tagIndex: 0 }));
  const add = (name: string) => {
    const words = form.getValues('description').split(' ');
    const typed = words[tagIndex] ?? '';
    if (typed) words[tagIndex] = typed.charAt(0) + name;
    const text = `${words.join(' ')} `;
    const cursor = words.slice(0, tagIndex + 1).join(' ').length + 1;
    field.current?.show(text, cursor);
    form.setValue('description', text);
    cancel();
  };
  return (
    <TagSuggestions
      addTag={add}
      cancelAddTag={cancel}
      hashtags={hashtags}
      tagText={tagText}
      tagType={tagType}
      users={users}
    />
  );
}
