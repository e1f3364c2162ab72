import FontAwesome from '@expo/vector-icons/FontAwesome';
import { useEffect, useState } from 'react';
import { KeyboardAvoidingView, SectionList, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { SharedTextInput } from '@/components/forms/SharedTextInput';
import { FullWidthRoundButton } from '@/components/FullWidthRoundButton';
import { LiveText } from '@/components/LiveText';
import { useIsCramped } from '@/components/useIsCramped';
import { useTranslation } from '@/i18n/i18n';
import { device } from '@/platform/device';
import { dialogs } from '@/platform/dialogs';
import { useRoomBelow } from '@/platform/tabBarBelow';
import { selectCategories } from '@/state/categories/selectors';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppSelector } from '@/state/hooks';
import type { CategoryRecord } from '@/state/records/category';
import { sendEvent } from '@/tracking/analytics';
import { categories, events, options, screens } from '@/tracking/vocabulary';

import { WithCategories } from '../shared/WithCategories';
import { ChosenCuisines } from './ChosenCuisines';
import { CuisineRow } from './CuisineRow';
import { CuisinesSectionHeader } from './CuisinesSectionHeader';
import { listCuisines, MAX_CUISINES } from './listCuisines';

interface Props {
  /** The initial choice, in the order of choosing. Read only once. */
  cuisines?: CategoryRecord[];
  onApply: (cuisines: CategoryRecord[]) => void;
}

const { cuisines: screen } = screens;

const recordPress = (action: 'select' | 'remove' | 'submit') => {
  const button = events.action.buttonPressed({ type: options.types.cuisines, event: options.actions[action] });
  void sendEvent({ event: `${screen}_${categories.action}_${button}` });
};

const noCuisines: CategoryRecord[] = [];

const Line = () => <View style={styles.line} />;

/** Lets people choose up to three cuisines. `onApply` gets them when the choice is confirmed. */
export function CuisinePicker({ cuisines = noCuisines, onApply }: Props) {
  const { t } = useTranslation('cuisines');
  const roomBelow = useRoomBelow();
  const isCramped = useIsCramped();
  const language = useAppSelector(selectDeviceLanguage);
  const all = useAppSelector(selectCategories);
  const [chosen, setChosen] = useState(cuisines);
  const [query, setQuery] = useState('');

  useEffect(() => {
    void sendEvent({ event: `${screen}_${categories.navigation}_${events.navigation.reached({ screen })}` });
  }, []);

  const matches = listCuisines(all, { query, language, chosen });
  const isFull = chosen.length >= MAX_CUISINES;
  /** Shown instead of the list. */
  const message = matches.length === 0 ? t('noResults') : isFull ? t('fullySelected') : undefined;

  const add = (cuisine: CategoryRecord) => {
    setChosen([...chosen, cuisine]);
    setQuery('');
    dialogs.dismissKeyboard();
    recordPress('select');
  };
  const remove = (cuisine: CategoryRecord) => {
    setChosen(chosen.filter(({ _id }) => _id !== cuisine._id));
    recordPress('remove');
  };
  const apply = () => {
    dialogs.dismissKeyboard();
    onApply(chosen);
    recordPress('submit');
  };

  return (
    <>
      <KeyboardAvoidingView behavior="padding" style={styles.page}>
        <View style={styles.filter}>
          <FontAwesome color={COLORS.liquorice.p60} name="search" size={16} />
          <SharedTextInput
            accessibilityLabel={t('filter')}
            autoCorrect={false}
            clearButtonMode="always"
            onChangeText={setQuery}
            placeholder={t('filter')}
            returnKeyType="search"
            style={styles.field}
            submitBehavior="blurAndSubmit"
            value={query}
          />
        </View>
        {!isCramped && <ChosenCuisines cuisines={chosen} language={language} onRemove={remove} />}
        <WithCategories>
          <SectionList
            ItemSeparatorComponent={Line}
            keyboardDismissMode={device.os === 'ios' ? 'on-drag' : 'none'}
            keyboardShouldPersistTaps="handled"
            keyExtractor={({ _id }) => _id}
            renderItem={({ item }) => <CuisineRow cuisine={item} language={language} onPress={() => add(item)} />}
            renderSectionFooter={() => (message ? <LiveText style={styles.instead}>{message}</LiveText> : null)}
            renderSectionHeader={() => (isCramped ? null : <CuisinesSectionHeader title={t('choose')} />)}
            sections={[{ data: message ? noCuisines : matches }]}
            showsVerticalScrollIndicator={false}
            stickySectionHeadersEnabled
            style={styles.list}
          />
        </WithCategories>
        {!isCramped && (
          <View style={styles.foot}>
            <FullWidthRoundButton onPress={apply} text={t('apply')} />
          </View>
        )}
      </KeyboardAvoidingView>
      {/* A padding of the KeyboardAvoidingView would not do: on phones, the height of the keyboard replaces it. */}
      <View style={{ height: roomBelow }} />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: COLORS.white },
  filter: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginHorizontal: 16,
    paddingHorizontal: 16,
    borderRadius: 24,
    backgroundColor: COLORS.liquorice.p20,
  },
  field: { flex: 1, height: '100%' },
  list: { flex: 1 },
  line: { height: 1, marginHorizontal: 16, backgroundColor: COLORS.liquorice.p30 },
  instead: { padding: 24, lineHeight: 20, textAlign: 'center', color: COLORS.liquorice.p70 },
  foot: { paddingHorizontal: 16, paddingVertical: 8 },
});
