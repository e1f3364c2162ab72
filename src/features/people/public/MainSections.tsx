import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { getItem, removeItem, STORAGE_KEYS } from '@/app/storage';
import { capitalizeString } from '@/app/utils/text';
import { SectionPill } from '@/components/SectionPill';
import { getEntry } from '@/state/getEntry';
import { sendEvent } from '@/tracking/analytics';
import { events, options } from '@/tracking/vocabulary';

import { NewBadge } from './NewBadge';

interface Props<Name extends string> {
  sections: readonly Name[];
  active: Name;
  handleSection: (name: Name) => void;
  /** The screen's key in the analytics vocabulary, which has a word for each of its sections. */
  screen: 'following' | 'likedItemsGrid' | 'poked';
  /** Whether the lists are the viewer's own: only then new hashtags are marked. */
  isUserViewer: boolean;
  /** The texts by section name in lower case; without any, the names are shown. */
  display?: Partial<Record<string, string>>;
  capitalize?: boolean;
}

const HASHTAGS = 'hashtags';
/** How much of the previous pill stays in view when the row scrolls to the pressed one. */
const VISIBLE_PART = 72;

/** Whether the viewer follows hashtags that they have not seen in their list yet. Opening the list marks them as seen. */
function useNewHashtags(active: string): boolean {
  const [hasNew, setHasNew] = useState(false);

  useEffect(() => {
    let isWanted = true;
    const read = async () => {
      if (active === HASHTAGS) await removeItem(STORAGE_KEYS.newFollowingHashtag);
      const stored = await getItem(STORAGE_KEYS.newFollowingHashtag);
      if (isWanted) setHasNew(Boolean(stored));
    };
    void read();
    return () => {
      isWanted = false;
    };
  }, [active]);

  return hasNew;
}

/** Switches between the lists of a screen. */
export function MainSections<Name extends string>({
  sections,
  active,
  handleSection,
  screen,
  isUserViewer,
  display = {},
  capitalize = false,
}: Props<Name>) {
  const hasNewHashtags = useNewHashtags(active);
  const hasTexts = Object.keys(display).length > 0;
  const row = useRef<ScrollView>(null);
  const pillOffsets = useRef<Partial<Record<Name, number>>>({});

  const textOf = (name: string) => {
    const text = (hasTexts ? display[name.toLowerCase()] : name) ?? '';
    return capitalize ? capitalizeString(text) : text;
  };

  const press = (name: Name) => {
    handleSection(name);
    row.current?.scrollTo({ x: Math.max(0, (pillOffsets.current[name] ?? 0) - VISIBLE_PART) });
    if (name === active) return;
    const view = getEntry<string>(options.views[screen], name.toLowerCase()) ?? '';
    void sendEvent({ event: events.view.toggle({ view }) });
  };

  return (
    <ScrollView
      contentContainerStyle={styles.pills}
      horizontal
      ref={row}
      role="tablist"
      showsHorizontalScrollIndicator={false}
      style={styles.row}
    >
      {sections.map((name) => (
        <SectionPill
          height={28}
          isActive={name === active}
          key={name}
          label={textOf(name)}
          onLayout={({ nativeEvent }) => {
            pillOffsets.current[name] = nativeEvent.layout.x;
          }}
          onPress={() => press(name)}
          testID={`tabs-${name}`}
        >
          {name === HASHTAGS && isUserViewer && hasNewHashtags && <NewBadge style={styles.badge} />}
        </SectionPill>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0 },
  // The last pill has a margin of 8.
  pills: { paddingLeft: 20, paddingRight: 12 },
  badge: { top: 0 },
});
