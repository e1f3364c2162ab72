import { ScrollView, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FetchingData } from '@/components/FetchingData';
import { useTranslation } from '@/i18n/i18n';
import { joinWords } from '@/i18n/joinWords';
import type { MentionSuggestion } from '@/state/records/mentionSuggestion';

import { SuggestionCard } from './SuggestionCard';

interface Props {
  keyword: string;
  /** Undefined during the search. */
  suggestions?: MentionSuggestion[];
  /** The `nativeID` by which the text field refers to this list. */
  id: string;
  onSelect: (suggestion: MentionSuggestion) => void;
}

/** The suggestions for the typed word. They fill the space above the text field. */
export function Suggestions({ keyword, suggestions, id, onSelect }: Props) {
  const { t } = useTranslation();
  if (!suggestions?.length) {
    return (
      <View style={styles.room}>
        {suggestions ? (
          <FetchingData hideLoading text={t('search.noResults.noResults')} />
        ) : (
          <FetchingData text={joinWords(t('search.searchingFor'), `"${keyword}"`)} />
        )}
      </View>
    );
  }
  return (
    <ScrollView
      contentContainerStyle={styles.cards}
      keyboardShouldPersistTaps="always"
      nestedScrollEnabled
      nativeID={id}
      showsVerticalScrollIndicator={false}
      style={styles.room}
      testID="suggestions"
    >
      {suggestions.map((suggestion) => (
        <SuggestionCard
          key={`${suggestion.type}-${suggestion.id}`}
          onSelect={() => onSelect(suggestion)}
          suggestion={suggestion}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1, backgroundColor: COLORS.white },
  // A short list is aligned to the bottom, next to the text field.
  cards: { flexGrow: 1, justifyContent: 'flex-end', paddingHorizontal: 12, paddingVertical: 4, gap: 8 },
});
