/*
 * Draws the bar at the top of a store, with the way back, the member's avatar and username, and
 * the buttons for editing and sharing. Its look depends on the `opacity` that `StoreFront` derives
 * from scrolling: the background takes it as its alpha value, and the colour of the icons and text
 * switches with it. The bar keeps no state of its own.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { Avatar } from '@/components/Avatar';
import { CustomText } from '@/components/CustomText';
import { ChevronLeftIcon } from '@/components/icons/ChevronLeftIcon';
import { EditIcon } from '@/components/icons/EditIcon';
import { ShareIcon } from '@/components/icons/ShareIcon';
import { sharingMeta } from '@/components/sharing/sharingMeta';
import { useOnePress } from '@/components/useOnePress';
import { useTranslation } from '@/i18n/i18n';
import { leaveScreen } from '@/navigation/leaving';
import { ROUTE_NAMES } from '@/navigation/routes';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { share } from '@/platform/share';
import { useAppSelector } from '@/state/hooks';
import { selectIsViewer, selectUser } from '@/state/users/selectors';

interface Props {
  userId: string;
  /** The opacity of the white background, from 0 to 1. */
  opacity: number;
}

const ICON = 24;

/**
 * Everyone can share a store, but the pen appears only for its owner. The colour comes from the
 * bar, so that these icons switch together with the arrow and the username.
 */
function ContextButtons({ userId, username, color }: { userId: string; username: string; color: string }) {
  const { t } = useTranslation();
  const navigation = useAppNavigation();
  const isOwn = useAppSelector((state) => selectIsViewer(state, userId));
  // A share that fails is dropped without a message. The `catch` also keeps the rejection from
  // reaching `useOnePress`.
  const [shareStore] = useOnePress(() => {
    const { content, options } = sharingMeta.store(username);
    return share(content, options).catch(() => {});
  });
  return (
    <View style={styles.buttons}>
      {isOwn && (
        <Pressable
          accessibilityLabel={t('profile.store.edit.title')}
          accessibilityRole="button"
          onPress={() => navigation.push(ROUTE_NAMES.EDIT_STORE, { userId })}
          style={styles.button}
        >
          <EditIcon color={color} height={ICON} testID="icon-pen" width={ICON} />
        </Pressable>
      )}
      <Pressable
        accessibilityLabel={t('app.share')}
        accessibilityRole="button"
        onPress={shareStore}
        style={styles.button}
      >
        <ShareIcon color={color} height={ICON} width={ICON} />
      </Pressable>
    </View>
  );
}

/** Floats over the backdrop. Its background fades in as the page scrolls. */
export function StorefrontAppbar({ userId, opacity }: Props) {
  const navigation = useAppNavigation();
  const { top } = useSafeAreaInsets();
  const user = useAppSelector((state) => selectUser(state, userId));
  // White is readable on the dark shades of the backdrop, black on the white bar. The switch is a
  // step, not a fade: with the fade distance of 100 in `StoreFront`, an offset of 29 still gives
  // white and 30 gives black.
  const color = opacity < 0.3 ? COLORS.white : COLORS.black;
  // The opacity goes into the background colour only. As a style of the whole view, it would hide
  // the icons too while the page is at its top. The padding extends the background behind the
  // status bar.
  return (
    <View style={[styles.bar, { paddingTop: top, backgroundColor: `rgba(255,255,255,${opacity})` }]}>
      <Pressable
        accessibilityLabel="back"
        accessibilityRole="button"
        onPress={() => leaveScreen(navigation)}
        style={styles.back}
      >
        <ChevronLeftIcon color={color} height={30} width={30} />
        <View style={styles.avatar}>
          <Avatar user={user} w={30} />
        </View>
        <CustomText numberOfLines={1} style={[styles.name, { color }]}>
          @{user.username}
        </CustomText>
      </Pressable>
      <ContextButtons color={color} userId={userId} username={user.username ?? ''} />
    </View>
  );
}

/**
 * Being absolute, the bar takes no room in the layout, which is why `StoreFront` adds padding when
 * there is no backdrop. It is rendered before the scroll view there, so without the `zIndex` the
 * page would cover it.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    zIndex: 1,
    top: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    // Aligns the arrow and the last icon with those of other headers.
    paddingLeft: 16,
    paddingRight: 6,
  },
  back: { flexShrink: 1, minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 8 },
  avatar: { borderWidth: 1, borderColor: COLORS.white, borderRadius: 16 },
  name: { flexShrink: 1, fontFamily: FONTS.Montserrat[700] },
  buttons: { flexDirection: 'row' },
  button: { width: 44, height: 48, alignItems: 'center', justifyContent: 'center' },
});
