import { Dimensions } from 'react-native';

/** The width of a card in two columns. Read once, so that all cards of a grid are equally wide. */
export const cardWidth = Math.round(Dimensions.get('window').width) * 0.5 - 32;
