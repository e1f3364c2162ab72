/*
 * Draws one row of the activity list in layers: a body with the sentence and the time, the avatar
 * over its left side, and a button or picture over its right side. `extrasOf` decides by the type
 * of activity what stands on the right and where a press on the body leads; `usePressHandlers`
 * supplies the handlers for these targets. The avatar and the widget are placed absolutely, so the
 * body must leave room for them through its padding, which is computed from the same constants.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { Avatar } from '@/components/Avatar';
import { CustomText } from '@/components/CustomText';
import { OptimizedImage } from '@/components/OptimizedImage';
import { TimeAgo } from '@/components/TimeAgo';
import { useTranslation } from '@/i18n/i18n';
import type { ActivityNotificationRecord } from '@/state/records/activity';

import { CardButton } from './CardButton';
import { extrasOf } from './cardExtras';
import { ConditionalImpressionTarget } from './ConditionalImpressionTarget';
import { NotificationText } from './NotificationText';
import { sentenceOf } from './sentences';
import { usePressHandlers } from './targets';

interface Props {
  notification: ActivityNotificationRecord;
  /** Whether the notification came in after the viewer's last visit. */
  isNew: boolean;
}

const AVATAR = 36;
const THUMBNAIL = 50;
const GAP = 12;
const EDGE = 16;
/**
 * Needs an entry for each `ButtonName`. The widths are fixed because the body has to know how much
 * room to leave before the button is laid out.
 */
const buttonWidths = { follow: 128, shareDonation: 88, invite: 88 };

/**
 * Who did what, and when. The card's own `Pressable` lies below those of its parts, not around them: buttons must not
 * be nested.
 */
export const NotificationCard = memo(function NotificationCard({ notification, isNew }: Props) {
  const { restaurant, brand, sender, createdAt } = notification;
  const { target, thumbnail, button } = extrasOf(notification);
  const { t } = useTranslation();
  const pressHandlerFor = usePressHandlers(notification);
  // Restaurant, then brand, then sender: `openActor` below must keep this order, or a press on the
  // name would lead to somebody else.
  const name = restaurant?.name ?? brand?.name ?? sender?.username;
  const openActor = pressHandlerFor(restaurant ? 'restaurant' : brand ? 'brand' : 'user');
  // Undefined if the type of activity has no target, as when an article is liked. The body is then
  // a plain `View` without a role, though the picture can still be pressed.
  const open = target && pressHandlerFor(target);
  const openThumbnail = thumbnail && pressHandlerFor(thumbnail.target);

  const width = button ? buttonWidths[button] : THUMBNAIL;
  // A card with a follow button leaves 16 + 128 + 12 = 156 free on the right, one with a picture
  // 16 + 50 + 12 = 78, and one with neither 16.
  const room = { paddingRight: button || thumbnail ? EDGE + width + GAP : EDGE };
  const Body = open ? Pressable : View;

  // Later siblings lie on top of the body. The widget spans the full height but is `box-none`, so
  // a press beside its button or picture still reaches the body.
  return (
    <View style={isNew && styles.new}>
      <Body accessibilityRole={open && 'button'} onPress={open} style={[styles.body, room]}>
        <ConditionalImpressionTarget notif={notification}>
          <CustomText numberOfLines={3} style={styles.text}>
            {name && <CustomText onPress={openActor} style={styles.name}>{`${name} `}</CustomText>}
            <NotificationText notif={notification} />
          </CustomText>
        </ConditionalImpressionTarget>
        <TimeAgo date={createdAt} style={styles.date} />
      </Body>

      <Pressable accessibilityRole="button" disabled={!openActor} onPress={openActor} style={styles.actor}>
        <Avatar brand={brand} restaurant={restaurant} user={sender} w={AVATAR} />
      </Pressable>

      <View pointerEvents="box-none" style={[styles.widget, { width }]}>
        {button && <CardButton name={button} notification={notification} />}
        {thumbnail && (
          <Pressable
            accessibilityLabel={sentenceOf(notification, t)}
            accessibilityRole="button"
            disabled={!openThumbnail}
            onPress={openThumbnail}
          >
            <OptimizedImage path={thumbnail.path} style={styles.thumbnail} />
          </Pressable>
        )}
      </View>
    </View>
  );
});

/**
 * `new` appends two hex digits to the gold, which must therefore be a six-digit hex colour; 32 is
 * 50 of 255, an opacity of about 20%. The body is at least 50 + 2 * 12 = 74 high, so that a
 * picture fits beside a single line of text.
 */
const styles = StyleSheet.create({
  new: { backgroundColor: `${config.colors.gold}32` },
  body: {
    minHeight: THUMBNAIL + 2 * GAP,
    justifyContent: 'center',
    paddingVertical: GAP,
    paddingLeft: EDGE + AVATAR + GAP,
  },
  text: { lineHeight: 19 },
  name: { fontFamily: FONTS.Montserrat[600] },
  date: { marginTop: 2, fontSize: 12, lineHeight: 16, color: config.colors.grey },
  actor: { position: 'absolute', left: EDGE, top: 0, bottom: 0, justifyContent: 'center' },
  widget: { position: 'absolute', right: EDGE, top: 0, bottom: 0, justifyContent: 'center' },
  thumbnail: { width: THUMBNAIL, height: THUMBNAIL, borderRadius: 2, backgroundColor: COLORS.liquorice.p30 },
});
