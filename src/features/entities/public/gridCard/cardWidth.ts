import { Dimensions } from 'react-native';

/** Of two columns with room around them. Read once: all cards of a grid are as wide as the first. */
export const cardWidth = Math.round(Dimensions.get('window').width) * 0.5 - 32;
