import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { Avatar } from '@/components/Avatar';
import { CustomText } from '@/components/CustomText';
import { useTranslation } from '@/i18n/i18n';
import type { MemberRecord } from '@/state/records/user';

interface Props {
  user?: MemberRecord;
  /** Shown below the name. */
  country?: string;
  onPress: () => void;
}

const NotFound = () => useTranslation().t('app.userNotFound');

/** The author of a post. A press opens their page, unless the author is unknown. */
export function Author({ user, country, onPress }: Props) {
  return (
    <Pressable
      accessibilityRole={user?.username ? 'button' : undefined}
      disabled={!user?.username}
      onPress={onPress}
      style={styles.author}
    >
      <Avatar user={user} w={36} />
      <View style={styles.words}>
        <CustomText numberOfLines={1} style={styles.name}>
          {user?.username || <NotFound />}
        </CustomText>
        {Boolean(country) && (
          <CustomText numberOfLines={1} style={styles.country}>
            {country}
          </CustomText>
        )}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  author: { flex: 1, minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  words: { flex: 1, gap: 4 },
  name: { fontFamily: FONTS.Montserrat[600], fontSize: 16 },
  country: { fontFamily: FONTS.Montserrat[600], fontSize: 12, color: COLORS.liquorice.p70 },
});
