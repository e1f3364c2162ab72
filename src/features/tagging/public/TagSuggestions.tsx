/*
 * Offers the hashtags or members found for a tag that is being typed. The parent owns the search:
 * it passes both lists, and `tagType` selects the one that is read. That list's flags decide what
 * is drawn: a searching line while `isLoading`, and once `fetched`, a title with a cancel button
 * and, if nothing was found, a line saying so. A press hands the bare name to `addTag`; changing
 * the text is left to the parent.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FetchingData } from '@/components/FetchingData';
import { Header } from '@/components/Header';
import { HeaderPill } from '@/components/HeaderPill';
import { useTranslation } from '@/i18n/i18n';
import { joinWords } from '@/i18n/joinWords';
import type { HashtagSuggestion } from '@/state/hashtags/reducer';
import type { MemberRecord } from '@/state/records/user';
import type { SuggestionList } from '@/state/shapes';
import type { TypedTag } from '@/state/typedTag';

import { HashtagSearchCard } from '../HashtagSearchCard';
import { UserSearchCard } from '../UserSearchCard';

interface Props extends Pick<TypedTag, 'tagType' | 'tagText'> {
  hashtags: SuggestionList<HashtagSuggestion>;
  users: SuggestionList<MemberRecord>;
  /** The `nativeID` by which the text field refers to this list. */
  id: string;
  /** Called with the chosen hashtag or user name, without its "#" or "@". */
  addTag: (text: string) => void;
  /**
   * Called when the cancel button is pressed, which is drawn only while `fetched` is set.
   */
  cancelAddTag: () => void;
}

/** The hashtags or members that match the typed word, for forms whose text stores no mentions. */
export function TagSuggestions({ tagType, tagText, hashtags, users, id, addTag, cancelAddTag }: Props) {
  const { t } = useTranslation();
  // Anything but "#" is treated as a member tag.
  const isHashtag = tagType === '#';
  // `items` serves just to tell an empty result. The rows are mapped from the separate lists
  // below, since a hashtag passes on its `tag` and a member a `username`.
  const { fetched, isLoading, items } = isHashtag ? hashtags : users;

  return (
    <View nativeID={id} style={styles.room}>
      {fetched && (
        <Header
          rightComponent={<HeaderPill label={t('app.cancel')} onPress={() => cancelAddTag()} style={styles.cancel} />}
          title={t(isHashtag ? 'post.reviewRate.addTag' : 'post.reviewRate.tagMember')}
        />
      )}
      <ScrollView contentContainerStyle={styles.cards} keyboardShouldPersistTaps="always" nestedScrollEnabled>
        {isLoading && <FetchingData text={joinWords(t('search.searchingFor'), `"${tagText}"`)} />}
        {isHashtag
          ? hashtags.items.map((hashtag) => (
              <HashtagSearchCard hashtag={hashtag} key={hashtag._id} onPress={() => addTag(hashtag.tag)} />
            ))
          : users.items.map((user) => (
              <UserSearchCard key={user._id} onPress={() => addTag(user.username)} user={user} />
            ))}
        {fetched && items.length === 0 && <FetchingData hideLoading text={t('search.noResults.noResults')} />}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1, backgroundColor: COLORS.white },
  cancel: { backgroundColor: COLORS.darkGrey },
  cards: { paddingHorizontal: 16, paddingVertical: 4, gap: 8 },
});
