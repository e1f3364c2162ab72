import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { HorizontalLine } from '@/components/HorizontalLine';
import { sharingMeta } from '@/components/sharing/sharingMeta';
import { useLoginGate } from '@/components/useLoginGate';
import { useOnePress } from '@/components/useOnePress';
import type { ScreenProps } from '@/navigation/routes';
import type { ScreenParams } from '@/navigation/screenParams';
import { share } from '@/platform/share';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { engagementActions } from '@/tracking/vocabulary';

import { PageFrame } from '../frame/PageFrame';
import { PageActions } from '../public/PageActions';
import { HashtagPosts, type Section } from './HashtagPosts';
import { NoPosts } from './NoPosts';
import { trackFollowHashtag } from './trackFollowHashtag';
import { useFollowedTag } from './useFollowedTag';

/** A link can contain anything, but a hashtag has a letter or a digit. */
const isHashtag = (tag: string) => /[\p{L}\p{N}]/u.test(tag);

/** The posts that carry a hashtag, the newest or the most liked first. */
export function Hashtag({ route }: ScreenProps<'Tags'>) {
  const { tag = '', ...from } = route.params ?? {};
  if (isHashtag(tag)) return <TaggedPosts key={tag} tag={tag} {...from} />;
  return (
    <PageFrame previousScreen={from.previousScreen} screen="hashtags">
      <NoPosts />
    </PageFrame>
  );
}

function TaggedPosts({ tag, hashtagID, previousScreen }: ScreenParams['Tags'] & { tag: string }) {
  const [section, setSection] = useState<Section>('recent');
  const { isFollowing, read, toggle } = useFollowedTag(tag, section);

  useEffect(() => {
    void sendEvent({ event: EVENT_NAMES.hashtag.viewHashtag, data: { hashtag: tag } });
  }, [section, tag]);

  const [pressFollow] = useLoginGate('hashtags', engagementActions.followHashtag, () => {
    toggle();
    trackFollowHashtag({ hashtag: hashtagID, tag, isFollowing });
  });
  const [pressShare] = useOnePress(() => {
    const { content, options } = sharingMeta.hashtag(tag);
    void sendEvent({ event: EVENT_NAMES.hashtag.shareHashtag, data: { hashtag: tag } });
    return share(content, options).catch(() => {});
  });

  return (
    <PageFrame
      actions={
        <PageActions follow={() => void pressFollow()} isFollowing={isFollowing} share={pressShare} type="hashtag" />
      }
      previousScreen={previousScreen}
      screen="hashtags"
    >
      <CustomText accessibilityRole="header" style={styles.title}>
        #{tag}
      </CustomText>
      <HorizontalLine style={styles.line} />
      <HashtagPosts key={section} readTag={read} section={section} setSection={setSection} tag={tag} />
    </PageFrame>
  );
}

const styles = StyleSheet.create({
  title: {
    paddingHorizontal: 16,
    paddingVertical: 4,
    fontFamily: FONTS.Montserrat[600],
    fontSize: 18,
    lineHeight: 24,
    color: COLORS.liquorice.p100,
  },
  line: { marginHorizontal: 0, marginTop: 4, marginBottom: 0 },
});
