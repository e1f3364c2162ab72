import { StyleSheet } from 'react-native';

import { config } from '@/app/config';

import { Message } from './Message';

/** What is wrong with a form as a whole. */
export const SubmitError = ({ error }: { error: string }) => <Message style={styles.error}>{error}</Message>;

const styles = StyleSheet.create({
  error: { paddingVertical: 12, fontSize: 14, lineHeight: 20, color: config.colors.action },
});
