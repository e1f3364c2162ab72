import { useState } from 'react';

import { ChangeLocation } from '@/components/location/ChangeLocation';
import { YourLocation } from '@/components/location/YourLocation';
import { useTranslation } from '@/i18n/i18n';
import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { CHANGE_FEED_CATEGORY } from '@/state/reviews/actionTypes';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import { CountryFeed } from './CountryFeed';
import { fetchCountryPage } from './countryPages';
import { FeedFrame } from './FeedFrame';
import { FollowingFeed } from './FollowingFeed';
import { SectionPicker } from './SectionPicker';
import { sections, selectSection, type Section } from './sections';
import { useFeedStart } from './useFeedStart';
import { useReadingDepth } from './useReadingDepth';
import { useViewFeedEvent } from './useViewFeedEvent';

/** The classic feed, in two sections: posts from a country, and posts of those whom the viewer follows. */
export function Feed() {
  const { t } = useTranslation('feed');
  const dispatch = useAppDispatch();
  const start = useFeedStart();
  const section = useAppSelector(selectSection);
  const { countryFeed, chosen } = useAppSelector((state) => state.location.country);
  const reading = useReadingDepth(section);
  const [isChoosingCountry, setIsChoosingCountry] = useState(false);
  useViewFeedEvent(section);

  const showSection = (next: Section) => {
    if (next === section) return;
    reading.trackDepth();
    dispatch({ type: CHANGE_FEED_CATEGORY, category: next });
  };

  const openCountries = () => {
    setIsChoosingCountry(true);
    void sendEvent({ event: EVENT_NAMES.countries.initiateChangeCountry, data: { screen_name: screens.feed } });
  };
  const changeCountry = ({ countryCode }: { countryCode: string }) => {
    if (countryCode === countryFeed) return;
    void dispatch(services.location.changeCountryCode({ countryCode, key: 'countryFeed' }));
    reading.restart('country');
    void dispatch(fetchCountryPage({ countryCode, previousCountry: countryFeed, isFetchInitial: true }));
  };

  const picker = (
    <>
      <SectionPicker
        active={section}
        display={t('newHeader', { returnObjects: true })}
        handleSection={showSection}
        sections={sections}
      />
      <YourLocation
        countryCode={countryFeed}
        handleModalActive={openCountries}
        isYourFeed={section === 'following'}
        screen={screens.feed}
        size={16}
      />
    </>
  );

  return (
    <FeedFrame left={picker}>
      {section === 'following' ? (
        <FollowingFeed isMember={start?.isMember === true} reading={reading} />
      ) : (
        // With a new key for each chosen country, the list starts at the first post again.
        <CountryFeed isReady={start !== undefined} key={chosen.countryFeed} reading={reading} />
      )}
      {isChoosingCountry && (
        <ChangeLocation
          changeCountryCode={changeCountry}
          countryCode={countryFeed}
          handleModalActive={() => setIsChoosingCountry(false)}
          screen={screens.feed}
          showTheWorld
          visible
        />
      )}
    </FeedFrame>
  );
}
