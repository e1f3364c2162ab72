import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { FONTS } from '@/app/constants/fonts';
import { Avatar } from '@/components/Avatar';
import { CustomText } from '@/components/CustomText';
import { useCardContext } from '@/features/reviews/public/cardContext';
import { navigateToUser } from '@/features/people/public/navigateToUser';
import { COPY } from '@/i18n/copy';
import type { MemberRecord } from '@/state/records/user';

import { type Business, openBusiness } from '../openBusiness';
import { SourceCheck } from './SourceCheck';

interface Props extends Business {
  user?: MemberRecord;
  /** What the text belongs to, for the event of a press on its author. */
  entityType?: string;
  entityId?: string;
  isCommenterUser?: boolean;
  children: ReactNode;
}

const PICTURE = 36;

/** A text beside its author's picture and below their name. */
export function TextWithAvatar({
  user,
  restaurant,
  brand,
  entityType,
  entityId,
  isCommenterUser = false,
  children,
}: Props) {
  const { screen, index } = useCardContext();
  const business = restaurant ?? brand;
  const name = business ? business.name : user?.username;

  const handleNavigateToUser = () => {
    const data = {
      screen_name: screen,
      user_id: user?._id,
      username: user?.username,
      ...(isCommenterUser && { is_commenter: true }),
      ...(entityType && { entity_type: entityType }),
      ...(entityId && { entity_id: entityId }),
      ...(index > -1 && { list_index: index }),
    };
    void navigateToUser({ type: 'push', user: user?.username ? user : undefined, screen, data });
  };
  const openAuthor = business ? () => openBusiness({ restaurant, brand }, screen) : handleNavigateToUser;

  return (
    <View style={styles.row}>
      {/* The name beside it says the same to screen readers. */}
      <Pressable aria-hidden onPress={openAuthor} tabIndex={-1}>
        {business ? <SourceCheck diameter={PICTURE} /> : <Avatar user={user} w={PICTURE} />}
      </Pressable>
      <View style={styles.column}>
        {name ? (
          <Pressable accessibilityRole="button" hitSlop={8} onPress={openAuthor} style={styles.author}>
            <CustomText style={styles.name}>{name}</CustomText>
          </Pressable>
        ) : (
          // Always in English.
          <CustomText style={styles.name}>{COPY.en.app.userNotFound}</CustomText>
        )}
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, paddingBottom: 12 },
  // Otherwise browsers make the column as wide as its longest word.
  column: { flex: 1, minWidth: 0 },
  author: { alignSelf: 'flex-start', maxWidth: '100%' },
  name: { fontFamily: FONTS.Montserrat[700], lineHeight: 20 },
});
