import { memo, useDeferredValue, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Blocks } from './markdown/Blocks';
import { readMarkdown } from './markdown/readMarkdown';
import { LinkPlaceContext } from './markdown/useLink';
import type { LinkPlace } from './openLink';

/** So many paragraphs take no longer than a screenful. */
const BEGINNING = 120;

/** A text in Markdown, without the HTML in it. What is longer than most comes in two steps, the beginning at once. */
export const CustomMarkdown = memo(function CustomMarkdown({
  children,
  screen,
  entityType,
  entityId,
}: LinkPlace & { children?: string | null }) {
  // The compiler does not keep what stands before a hook.
  const elements = useMemo(() => readMarkdown(children ?? ''), [children]);
  const count = useDeferredValue(elements.length, BEGINNING);
  return (
    <LinkPlaceContext value={{ screen, entityType, entityId }}>
      <View style={styles.text}>
        <Blocks elements={elements.slice(0, count)} />
      </View>
    </LinkPlaceContext>
  );
});

const styles = StyleSheet.create({ text: { gap: 16 } });
