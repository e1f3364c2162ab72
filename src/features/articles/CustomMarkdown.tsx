import { memo, useDeferredValue, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Blocks } from './markdown/Blocks';
import { readMarkdown } from './markdown/readMarkdown';
import { LinkPlaceContext } from './markdown/useLink';
import type { LinkPlace } from './openLink';

/** How many paragraphs are drawn at first: few enough to appear as fast as a single screenful. */
const BEGINNING = 120;

/**
 * Shows a text in Markdown, without any HTML in it. A very long one is drawn in two steps, so that its beginning
 * appears at once.
 */
export const CustomMarkdown = memo(function CustomMarkdown({
  children,
  screen,
  entityType,
  entityId,
}: LinkPlace & { children?: string | null }) {
  // By hand, because the React Compiler does not memoize what is computed before a hook.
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
