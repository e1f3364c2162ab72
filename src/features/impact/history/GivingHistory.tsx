/*
 * Works out whose history to show, then lists that member's gifts by partner, pending ones above
 * completed ones. The screen turns the route params and the viewer's id into one user id and
 * mounts the list only if there is one, so without an id no gifts are requested. The list waits
 * for both the gifts and the partners, because the rows need names and logos, and lets
 * giftsByPartner add up the amounts that the cards show.
 */
import { useEffect } from 'react';
import { SectionList, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { recordIdOf } from '@/app/utils/slugs';
import { CustomText } from '@/components/CustomText';
import { FetchingData } from '@/components/FetchingData';
import { Header } from '@/components/Header';
import { Retry } from '@/components/Retry';
import { useAndroidBackButton } from '@/components/useAndroidBackButton';
import { useTranslation } from '@/i18n/i18n';
import { tapBack } from '@/navigation/leaving';
import type { ScreenProps } from '@/navigation/routes';
import { useAppSelector } from '@/state/hooks';
import { selectIsViewerFetched, selectViewerId } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import { usePartners } from '../usePartners';
import { GivingCard } from './GivingCard';
import { giftsByPartner, isEquity, isPending } from './giftsByPartner';
import { useGifts } from './useGifts';

/**
 * The flag must fit the id: it decides whether useGifts reads the viewer's own list or the one
 * stored under userID.
 */
interface Giver {
  userID: string;
  username: string;
  isUserViewer: boolean;
}

function Gifts({ userID, username, isUserViewer }: Giver) {
  const { t } = useTranslation('challenge.redemptionHistory');
  const allPartners = useAppSelector(({ partners }) => partners.all);
  const partnerList = usePartners();
  const { gifts, isWaiting, hasFailed, retry } = useGifts(userID, isUserViewer);

  // Partners and gifts fail separately, and each failure gets the retry of its own request.
  if (partnerList.hasFailed) return <Retry retry={partnerList.retry} />;
  // An empty partner list is treated as still loading. Gifts that are already stored do not wait
  // for a new fetch, as isWaiting is true only while there are none.
  if (isWaiting || partnerList.isLoading || partnerList.partners.length === 0) {
    return <FetchingData text={isUserViewer ? t('fetching') : t('fetchingUser', { username })} />;
  }
  // Set only if no gifts are stored, so a failed refresh leaves the earlier list on the screen.
  if (hasFailed) return <Retry retry={retry} />;
  if (gifts.length === 0) {
    return <FetchingData hideLoading text={isUserViewer ? t('noRedemptions') : t('noUserRedemptions', { username })} />;
  }

  // With some credits, the member has bought shares in the company. They are no gifts.
  const donations = gifts.filter((gift) => !isEquity(gift));
  // For another member this gets an empty list, and the filter on the sections then drops it
  // together with its heading.
  const pending = {
    title: t('pendingTitle'),
    note: t('pending'),
    isPending: true,
    data: giftsByPartner(isUserViewer ? donations.filter(isPending) : [], allPartners),
  };
  // Any status other than pending counts as given. Gifts of 5, 2.5 and 1 to one partner become a
  // single row of $8.50.
  const given = {
    title: t('donatedTitle'),
    note: '',
    isPending: false,
    data: giftsByPartner(
      donations.filter((gift) => !isPending(gift)),
      allPartners,
    ),
  };
  // The partner id is enough as a key within a section, because giftsByPartner returns one row per
  // partner.
  return (
    <SectionList
      contentContainerStyle={styles.list}
      keyExtractor={({ partnerId }) => partnerId}
      ListHeaderComponent={
        <View style={styles.head}>
          <CustomText accessibilityRole="header" style={styles.heading}>
            {isUserViewer ? t('thankYou') : t('userHeader', { username })}
          </CustomText>
          <CustomText style={styles.remark}>{t('subheader')}</CustomText>
        </View>
      }
      renderItem={({ item, section }) => <GivingCard isPending={section.isPending} gifts={item} />}
      renderSectionHeader={({ section: { title, note } }) => (
        <View style={styles.band}>
          <CustomText accessibilityRole="header" style={styles.title}>
            {title}
          </CustomText>
          {note !== '' && <CustomText style={styles.remark}>{note}</CustomText>}
        </View>
      )}
      sections={[pending, given].filter(({ data }) => data.length > 0)}
      showsVerticalScrollIndicator={false}
      stickySectionHeadersEnabled={false}
    />
  );
}

/** What a member has given to the partners; the viewer's own gifts if the route has no member. */
export function GivingHistory({ navigation, route }: ScreenProps<'RedemptionHistory'>) {
  const { user, username = '', isUserViewer, previousScreen } = route.params ?? {};
  const isViewerFetched = useAppSelector(selectIsViewerFetched);
  const viewerId = useAppSelector(selectViewerId);
  // Undefined if the route holds no usable id. A malformed one such as "../me" ends in the "not
  // found" text rather than in a request.
  const routeUserId = recordIdOf('user', user);
  // The check for undefined keeps a malformed route id from matching a viewer id that is missing
  // too, which would turn a bad link into the viewer's own history.
  const isOwn = isUserViewer || !user || (routeUserId !== undefined && routeUserId === viewerId);
  const userID = isOwn ? viewerId : routeUserId;
  // Shared by the header and the Android back button, so both leave the screen with the same data.
  const wayBack = { screen: screens.redemptionHistory, previousScreen };
  const { t } = useTranslation();
  const emptyText = isOwn ? t('challenge.redemptionHistory.noRedemptions') : t('app.userNotFound');

  // The empty dependency list sends this once per mount, not again when the params or the viewer
  // change.
  useEffect(() => {
    void sendEvent({ event: EVENT_NAMES.giveToPartners.viewGivingHistory });
  }, []);
  useAndroidBackButton(() => tapBack(navigation, wayBack));

  // The key remounts the list when the user id changes, so no state is carried over from one
  // member to another.
  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <Header canGoBack navigation={navigation} {...wayBack} />
      {userID && <Gifts isUserViewer={isOwn} key={userID} userID={userID} username={username} />}
      {!userID && <FetchingData hideLoading={isViewerFetched} text={isViewerFetched ? emptyText : undefined} />}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  list: { paddingBottom: 24 },
  head: { gap: 4, paddingHorizontal: 16, paddingBottom: 16 },
  heading: { fontFamily: FONTS.Montserrat[700], fontSize: 22, lineHeight: 28, color: COLORS.liquorice.p100 },
  remark: { fontSize: 12, lineHeight: 16, color: COLORS.liquorice.p80 },
  band: { gap: 4, paddingHorizontal: 16, paddingVertical: 8, backgroundColor: COLORS.liquorice.p20 },
  title: { fontFamily: FONTS.Montserrat[600], lineHeight: 20, color: COLORS.liquorice.p100 },
});
