/*
 * Picks the row for one suggestion by its `type`: hashtags and users go to their own cards, and
 * whatever is left is drawn here as a brand with a label. Each branch hands `onSelect` on
 * unchanged, so the parent alone decides what a choice does.
 */
import { StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { capitalizeString } from '@/app/utils/text';
import { Avatar } from '@/components/Avatar';
import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';
import type { MentionSuggestion } from '@/state/records/mentionSuggestion';

import { HashtagSearchCard } from './HashtagSearchCard';
import { SearchCard } from './SearchCard';
import { UserSearchCard } from './UserSearchCard';

interface Props {
  suggestion: MentionSuggestion;
  onSelect: () => void;
}

/** A member, brand or hashtag that can be mentioned. */
export function SuggestionCard({ suggestion: { name, type, image, data }, onSelect }: Props) {
  const { t } = useTranslation();
  if (type === 'hashtag') {
    // `data` or its count may be missing; the card then gets 0.
    return <HashtagSearchCard hashtag={{ tag: name, count: data?.count ?? 0 }} onPress={onSelect} />;
  }
  if (type === 'user') return <UserSearchCard onPress={onSelect} user={{ avatar: image, username: name }} />;
  return (
    <SearchCard onPress={onSelect}>
      <Avatar brand={{ name, image: image ? { path: image } : undefined }} />
      <CustomText style={styles.name}>{name}</CustomText>
      <CustomText style={styles.label}>{capitalizeString(t('app.brand'))}</CustomText>
    </SearchCard>
  );
}

/**
 * The name takes the free width and may shrink below its own, so that a long one does not push the
 * brand label out of the row.
 */
const styles = StyleSheet.create({
  name: { flex: 1, minWidth: 0, fontFamily: FONTS.Montserrat[600] },
  label: {
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: 12,
    color: COLORS.white,
    backgroundColor: COLORS.liquorice.p100,
  },
});
