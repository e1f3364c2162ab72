import { useState } from 'react';

import type { TextReport } from '@/features/tagging/public/taggedText';
import type { OutgoingPost } from '@/services/post/outgoingPost';

type Written = Pick<OutgoingPost, 'annotatedText' | 'taggedEntities'> & { text: string };

/** The text of a review while its form is open. It begins with what the draft holds. */
export function useWriting({ text = '', annotatedText, taggedEntities }: OutgoingPost) {
  const [written, setWritten] = useState<Written>({ text, annotatedText, taggedEntities });
  const [isTagging, setIsTagging] = useState(false);

  const onChange = ({ plainText, keyword, ...tagged }: TextReport) => {
    setWritten({ text: plainText, ...tagged });
    setIsTagging(Boolean(keyword));
  };
  return { written, isTagging, onChange };
}

export type Writing = ReturnType<typeof useWriting>;
