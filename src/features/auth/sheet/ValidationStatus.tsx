import FontAwesome from '@expo/vector-icons/FontAwesome';
import { StyleSheet, View } from 'react-native';

import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { Loading } from '@/components/Loading';

interface Props {
  /** An empty field gets no icon. */
  input?: string;
  loading: boolean;
  validated: boolean;
}

/** The icon inside a field: a spinner while the text is checked, a check mark when it is valid. */
export function ValidationStatus({ input, loading, validated }: Props) {
  if (!input || !(loading || validated)) return null;
  return (
    <View style={styles.mark}>
      {loading ? (
        <Loading color={config.colors.darkGrey} size={16} />
      ) : (
        <FontAwesome color={COLORS.teal.p100} name="check-circle" size={16} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ mark: { width: 16, alignItems: 'center' } });
