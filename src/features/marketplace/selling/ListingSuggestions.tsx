import type { RefObject } from 'react';

import { TagSuggestions } from '@/features/tagging/public/TagSuggestions';
import type { ColouredInputHandle } from '@/platform/colouredInput.types';
import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { SalesPostDraft } from '@/state/reviews/salesPost';
import { noTag } from '@/state/typedTag';

import type { FormProps } from './formProps';

interface Props extends FormProps {
  draft: SalesPostDraft;
  /** The description field. */
  field: RefObject<ColouredInputHandle | null>;
  /** The id of the suggestions' view. From this, the field knows whether the focus has only moved to the suggestions. */
  id: string;
}

/** The hashtags or members that match the word being typed in the description. */
export function ListingSuggestions({ draft: { draftId, tagType, tagText, tagIndex }, form, field, id }: Props) {
  const dispatch = useAppDispatch();
  const hashtags = useAppSelector((state) => state.hashtags.comment);
  const users = useAppSelector((state) => state.users.comment);

  const clearTag = () => dispatch(services.listing.write(draftId, noTag));
  const add = (name: string) => {
    const typed = form.getValues('description');
    const wordsBefore = typed.split(/\s/, tagIndex);
    const start = wordsBefore.reduce((length, word) => length + word.length + 1, 0);
    const upToTag = typed.slice(0, start) + tagType + name;
    const text = `${upToTag}${typed.slice(start + tagType.length + tagText.length)} `;
    // Puts the cursor after the space that follows the tag.
    const cursor = text.charAt(upToTag.length) === ' ' ? upToTag.length + 1 : upToTag.length;
    field.current?.show(text, cursor);
    form.setValue('description', text);
    clearTag();
  };
  const cancel = () => {
    clearTag();
    field.current?.focus();
  };
  return (
    <TagSuggestions
      addTag={add}
      cancelAddTag={cancel}
      hashtags={hashtags}
      id={id}
      tagText={tagText}
      tagType={tagType}
      users={users}
    />
  );
}
