import { useIsFocused } from '@react-navigation/native';
import { StatusBar, type StatusBarProps } from 'react-native';

/** A `StatusBar` that applies only while its screen is in front. */
export const FocusStatusBar = (props: StatusBarProps) => (useIsFocused() ? <StatusBar {...props} /> : null);
