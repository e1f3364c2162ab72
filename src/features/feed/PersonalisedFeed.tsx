import { StyleSheet, View } from 'react-native';

import { FetchingData } from '@/components/FetchingData';
import { Logo } from '@/components/Logo';
import { LoadingReviewCard } from '@/features/reviews/public/LoadingReviewCard';
import { useTranslation } from '@/i18n/i18n';

import { EndOfFeed } from './EndOfFeed';
import { FeedCards } from './FeedCards';
import { FeedFrame } from './FeedFrame';
import { usePersonalisedFeed } from './usePersonalisedFeed';
import { useViewFeedEvent } from './useViewFeedEvent';

const ZorvelaLogo = () => (
  <View style={styles.logo}>
    <Logo />
  </View>
);

const LoadingFeed = () => (
  <View style={styles.loading} testID="loading-feed">
    <LoadingReviewCard />
  </View>
);

/** What the server picks for the viewer, in place of the two sections of the classic feed. */
export function PersonalisedFeed() {
  const { t } = useTranslation('personalisedFeed');
  const list = usePersonalisedFeed();
  useViewFeedEvent('personalised');

  return (
    <FeedFrame left={<ZorvelaLogo />}>
      <FeedCards
        empty={
          <FetchingData bottom hideLoading text={t('noItems')}>
            <EndOfFeed />
          </FetchingData>
        }
        end={<EndOfFeed />}
        feedType="personalised"
        list={list}
        screen="personalisedFeed"
        skeleton={<LoadingFeed />}
      />
    </FeedFrame>
  );
}

const styles = StyleSheet.create({
  logo: { width: 100, height: 44 },
  loading: { flexGrow: 1 },
});
