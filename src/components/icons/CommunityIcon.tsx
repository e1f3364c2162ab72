import font from '@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialCommunityIcons.ttf';
import createIconSet from '@expo/vector-icons/createIconSet';

/** The code points of the icons that the app and its control kit show. The font's whole table would weigh 200 kB. */
const glyphs = {
  'apple-safari': 0xf0039,
  'check-circle': 0xf05e0,
  eye: 0xf0208,
  'eye-off': 0xf0209,
  'google-chrome': 0xf02af,
  'information-outline': 0xf02fd,
};

export const CommunityIcon = createIconSet(glyphs, 'material-community', font);

/** In builds, the control kit gets this in place of the complete set of icons (`metro.config.js`). */
export default CommunityIcon;
