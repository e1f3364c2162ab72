/*
 * Puts a user icon before the username, which is cut off at one line; without an author, the icon
 * stands before an empty text.
 */
import { StyleSheet } from 'react-native';

import type { MemberRecord } from '@/state/records/user';

import { RowIcon, RowLine, RowText } from './Row';

/** The author of what a row shows. */
export const AuthorName = ({ author }: { author?: Partial<MemberRecord> }) => (
  <RowLine>
    <RowIcon name="user" />
    <RowText style={styles.name}>{author?.username}</RowText>
  </RowLine>
);

const styles = StyleSheet.create({ name: { maxWidth: 130 } });
