import FontAwesome from '@expo/vector-icons/FontAwesome';
import type { ComponentProps } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { Avatar } from '@/components/Avatar';
import { CustomText } from '@/components/CustomText';
import { navigateToUser } from '@/features/people/public/navigateToUser';
import { TextWithLinks } from '@/features/reviews/public/TextWithLinks';
import { useTranslation } from '@/i18n/i18n';
import { counted } from '@/i18n/joinWords';
import type { StoredCollection } from '@/state/collections/all';
import { screens } from '@/tracking/vocabulary';

import { goToLikedByOrFollowedByScreen } from './goToLikedByOrFollowedByScreen';

const screen = screens.collection;

interface Props {
  collection: StoredCollection;
  isOwn: boolean;
}

/** The name, owner, likes, followers and description of a list. */
export function CollectionHeader({ collection, isOwn }: Props) {
  const { t } = useTranslation('app');
  const { _id: collectionID, name, user, description } = collection;
  const { likes, likesCount = 0, followers, followersCount = 0 } = collection;

  const openOwner = () => {
    const about = { entity_type: 'collection', entity_id: collectionID };
    const data = { screen_name: screen, user_id: user?._id, username: user?.username, ...about };
    void navigateToUser({
      type: 'push',
      user: user?.username ? { ...user, username: user.username } : null,
      screen,
      data,
    });
  };

  return (
    <View style={styles.header}>
      <CustomText accessibilityRole="header" numberOfLines={3} style={styles.name}>
        {name}
      </CustomText>
      {!isOwn && user && (
        <Pressable accessibilityRole="button" onPress={openOwner} style={styles.owner}>
          <Avatar user={user} w={32} />
          <CustomText numberOfLines={1} style={styles.username}>
            {user.username}
          </CustomText>
        </Pressable>
      )}
      <View style={styles.counts}>
        <Count
          icon="heart"
          onPress={() => goToLikedByOrFollowedByScreen({ users: likes, kind: 'likes', collectionID })}
          text={counted(likesCount, t(likesCount === 1 ? 'like' : 'likes').toLowerCase())}
        />
        <Count
          icon="user"
          onPress={() => goToLikedByOrFollowedByScreen({ users: followers, kind: 'followers', collectionID })}
          text={counted(followersCount, t('followers').toLowerCase())}
        />
      </View>
      {Boolean(description) && <TextWithLinks entityId={collectionID} text={description} />}
    </View>
  );
}

interface CountProps {
  icon: ComponentProps<typeof FontAwesome>['name'];
  text: string;
  onPress: () => void;
}

const Count = ({ icon, text, onPress }: CountProps) => (
  <Pressable accessibilityRole="button" onPress={onPress} style={styles.count}>
    <FontAwesome accessibilityElementsHidden aria-hidden color={COLORS.liquorice.p70} name={icon} size={14} />
    <CustomText style={styles.countText}>{text.replace(' ', '\u00A0')}</CustomText>
  </Pressable>
);

const styles = StyleSheet.create({
  header: { paddingTop: 8, paddingBottom: 16 },
  name: { fontFamily: FONTS.Montserrat[600], fontSize: 20, lineHeight: 26 },
  owner: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 4 },
  username: { flexShrink: 1, fontFamily: FONTS.Montserrat[600] },
  counts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 20 },
  count: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 6 },
  countText: { lineHeight: 20, color: COLORS.liquorice.p80 },
});
