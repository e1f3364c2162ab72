import { memo, useDeferredValue, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Blocks } from './markdown/Blocks';
import { readMarkdown } from './markdown/readMarkdown';
import { LinkSourceContext } from './markdown/useLink';
import type { LinkSource } from './openLink';

/** How many elements are drawn first: few enough to appear at once, but more than a screen can show. */
const FIRST_ELEMENTS = 120;

/**
 * Shows a text in Markdown, without any HTML in it. A very long one is drawn in two steps, so that its beginning
 * appears at once.
 */
export const CustomMarkdown = memo(function CustomMarkdown({
  children,
  screen,
  entityType,
  entityId,
}: LinkSource & { children?: string | null }) {
  // Memoized by hand, because the React Compiler does not memoize what is computed before a hook.
  const elements = useMemo(() => readMarkdown(children ?? ''), [children]);
  const count = useDeferredValue(elements.length, FIRST_ELEMENTS);
  return (
    <LinkSourceContext value={{ screen, entityType, entityId }}>
      <View style={styles.text}>
        <Blocks elements={elements.slice(0, count)} />
      </View>
    </LinkSourceContext>
  );
});

const styles = StyleSheet.create({ text: { gap: 16 } });
