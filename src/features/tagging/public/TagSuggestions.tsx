import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import { FetchingData } from '@/components/FetchingData';
import { Header } from '@/components/Header';
import { useTranslation } from '@/i18n/i18n';
import { device } from '@/platform/device';
import { pictureChanged } from '@/platform/latePress';
import type { HashtagSuggestion } from '@/state/hashtags/reducer';
import type { MemberRecord } from '@/state/records/user';
import type { Suggestions } from '@/state/suggestions';

import { HashtagSearchCard } from '../HashtagSearchCard';
import { UserSearchCard } from '../UserSearchCard';

interface Props {
  /** The word being typed, as the form's draft has it: "#" or "@", and what stands behind it. */
  tagType: string;
  tagText: string;
  hashtags: Suggestions<HashtagSuggestion>;
  users: Suggestions<MemberRecord>;
  /** Is given the chosen hashtag or user name, without its sign. */
  addTag: (text: string) => void;
  cancelAddTag: () => void;
}

/** What a word of a listing's text may mean. The form notes the word; its text has no mentions of its own. */
export function TagSuggestions({ tagType, tagText, hashtags, users, addTag, cancelAddTag }: Props) {
  const { t } = useTranslation();
  const isHashtag = tagType === '#';
  const { fetched, isLoading, items } = isHashtag ? hashtags : users;
  const add = (text: string) => {
    addTag(text);
    pictureChanged();
  };

  return (
    <View style={styles.room}>
      {fetched && (
        <Header
          rightComponent={
            <Pressable accessibilityRole="button" hitSlop={8} onPress={cancelAddTag} style={styles.cancel}>
              <CustomText style={styles.cancelText}>{t('app.cancel')}</CustomText>
            </Pressable>
          }
          title={t(isHashtag ? 'post.reviewRate.addTag' : 'post.reviewRate.tagMember')}
        />
      )}
      <ScrollView
        contentContainerStyle={styles.cards}
        keyboardDismissMode={device.os === 'ios' ? 'on-drag' : 'none'}
        keyboardShouldPersistTaps="always"
      >
        {isLoading && <FetchingData text={`${t('search.searchingFor')} "${tagText}"`} />}
        {isHashtag
          ? hashtags.items.map((hashtag) => (
              <HashtagSearchCard hashtag={hashtag} key={hashtag._id} onPress={() => add(hashtag.tag)} />
            ))
          : users.items.map((user) => <UserSearchCard key={user._id} onPress={() => add(user.username)} user={user} />)}
        {fetched && items.length === 0 && <FetchingData hideLoading text={t('search.noResults.noResults')} />}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1, backgroundColor: COLORS.white },
  cards: { paddingHorizontal: 16, paddingVertical: 4, gap: 8 },
  cancel: { paddingHorizontal: 8, paddingVertical: 4, borderRadius: 4, backgroundColor: COLORS.darkGrey },
  cancelText: { fontFamily: FONTS.Montserrat[600], color: COLORS.white },
});
