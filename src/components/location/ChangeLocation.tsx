import { useState } from 'react';
import { FlatList, Keyboard, Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { useTranslation } from '@/i18n/i18n';
import { countriesArr, countriesObj } from '@/state/countries';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import { SharedTextInput } from '../forms/SharedTextInput';
import { SearchIcon } from '../icons/SearchIcon';
import { LiveText } from '../LiveText';
import { PageModal } from '../PageModal';
import { anywhere } from './anywhere';
import { CountrySelect } from './CountrySelect';

interface Props {
  visible: boolean;
  /** The chosen country; empty for "Anywhere". */
  countryCode: string;
  /** Offers "Anywhere" as well. */
  showTheWorld?: boolean;
  /** `changeCountryCode` gets this back as `key`. */
  searchType?: string;
  /** The analytics name of the screen that shows the chooser. */
  screen?: string;
  changeCountryCode: (choice: { key: string; countryCode: string }) => void;
  /** Has to close the chooser. (In `YourLocation`, the prop of the same name has to open it.) */
  handleModalActive: () => void;
}

const trackView = () => void sendEvent({ event: EVENT_NAMES.countries.viewChangeCountry });

/** Lets the person choose a country. What the choice means is up to the screen that shows it. */
export function ChangeLocation({
  visible,
  countryCode,
  showTheWorld = false,
  searchType = '',
  screen = '',
  changeCountryCode,
  handleModalActive: closeChooser,
}: Props) {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const [query, setQuery] = useState('');

  const typed = query.trim().toLowerCase();
  const matches = [...(showTheWorld ? [anywhere] : []), ...countriesArr].filter(
    ({ code, name }) => code !== countryCode && name.toLowerCase().startsWith(typed),
  );
  const current = countryCode ? countriesObj[countryCode] : showTheWorld && anywhere;

  const close = () => {
    // The next time, the chooser opens with the whole list.
    setQuery('');
    closeChooser();
  };

  const pressClose = () => {
    close();
    void sendEvent({ event: EVENT_NAMES.navigation.closeModal, data: { screen_name: screens.changeCountry } });
  };

  const choose = (choice: { countryCode: string }) => {
    Keyboard.dismiss();
    close();
    changeCountryCode({ key: searchType, ...choice });
    void sendEvent({
      event: EVENT_NAMES.search.changeCountry,
      data: {
        screen_name: screen,
        source_country: countryCode || anywhere.name,
        destination_country: choice.countryCode || anywhere.name,
      },
    });
  };

  return (
    // Only the close button sends an event, Android's back button does not.
    <PageModal onClose={pressClose} onRequestClose={close} onShow={trackView} visible={visible}>
      <View style={styles.search}>
        <SearchIcon color={COLORS.liquorice.p60} height={16} width={16} />
        <SharedTextInput
          accessibilityLabel={t('app.search')}
          autoCapitalize="words"
          autoCorrect={false}
          autoFocus
          clearButtonMode="while-editing"
          onChangeText={setQuery}
          placeholder={t('app.search')}
          returnKeyType="search"
          style={styles.field}
          submitBehavior="blurAndSubmit"
          value={query}
        />
      </View>
      {query === '' && current && <CountrySelect changeCountryCode={choose} country={current} isOriginal />}
      <FlatList
        contentContainerStyle={{ paddingBottom: bottom }}
        data={matches}
        keyboardDismissMode={Platform.OS === 'android' ? 'none' : 'on-drag'}
        keyboardShouldPersistTaps="handled"
        keyExtractor={({ code }) => code}
        ListEmptyComponent={<LiveText style={styles.empty}>{t('search.homeNoResults')}</LiveText>}
        renderItem={({ item }) => <CountrySelect changeCountryCode={choose} country={item} />}
        showsVerticalScrollIndicator={false}
      />
    </PageModal>
  );
}

const styles = StyleSheet.create({
  search: {
    height: 44,
    marginHorizontal: 16,
    marginBottom: 8,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 8,
    backgroundColor: COLORS.liquorice.p20,
  },
  field: { flex: 1, height: '100%', marginLeft: 8 },
  empty: { paddingHorizontal: 16, paddingVertical: 32, textAlign: 'center', color: COLORS.liquorice.p70 },
});
