/*
 * Lets a member choose in whose name to write. The toggle shows the current identity's picture, or
 * an arrow while the list is open, and the list hands the pressed identity to its parent. Neither
 * keeps state: the parent owns both the choice and whether the list is open. A user name is what
 * tells a person from a business in both.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { Avatar } from '@/components/Avatar';
import type { PicturedUser } from '@/components/avatar/getImageDetails';
import { CustomText } from '@/components/CustomText';
import { SourceCheck } from '@/features/comments/public/SourceCheck';

/** In whose name somebody writes: their own, or that of a business, which has no user name. */
export interface Identity extends PicturedUser {
  /**
   * Serves as the React key in the list, so identities shown together need different ids.
   */
  _id?: string;
  name?: string;
}

/**
 * Shared by the pictures and the toggle's box, so the toggle keeps its size when the picture gives
 * way to the arrow.
 */
const SIZE = 36;

/** The member's picture, or the check mark that all businesses have instead of one. */
const IdentityPicture = ({ identity }: { identity: Identity }) =>
  identity.username ? <Avatar user={identity} w={SIZE} /> : <SourceCheck diameter={SIZE} />;

/**
 * Generic, so that the parent gets back its own, possibly richer type and not just an identity.
 */
interface ListProps<One extends Identity> {
  identities: readonly One[];
  onSelect: (identity: One) => void;
}

/**
 * The name is preferred over the user name; `||` also skips an empty name.
 */
export const Identities = <One extends Identity>({ identities, onSelect }: ListProps<One>) => (
  <View style={styles.list} testID="identities">
    {identities.map((identity) => (
      <Pressable accessibilityRole="button" key={identity._id} onPress={() => onSelect(identity)} style={styles.line}>
        <IdentityPicture identity={identity} />
        <CustomText style={styles.name}>{identity.name || identity.username}</CustomText>
      </Pressable>
    ))}
  </View>
);

/**
 * The toggle reports the press and leaves it to the parent to flip `isOpen`.
 */
interface ToggleProps {
  identity: Identity;
  isOpen: boolean;
  onPress: () => void;
}

/** Opens and closes the list of identities. */
export const IdentityToggle = ({ identity, isOpen, onPress }: ToggleProps) => (
  <Pressable
    accessibilityLabel="Identity Toggle"
    accessibilityRole="button"
    aria-expanded={isOpen}
    onPress={onPress}
    style={styles.toggle}
    testID="identity-toggle"
  >
    {isOpen ? (
      <FontAwesome color={COLORS.liquorice.p70} name="chevron-down" size={20} />
    ) : (
      <IdentityPicture identity={identity} />
    )}
  </Pressable>
);

const styles = StyleSheet.create({
  list: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: COLORS.liquorice.p40, paddingVertical: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 8, paddingVertical: 4 },
  name: { flex: 1, minWidth: 0 },
  toggle: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
});
