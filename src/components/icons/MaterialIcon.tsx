import font from '@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialIcons.ttf';
import createIconSet from '@expo/vector-icons/createIconSet';

/** The code points of the icons that the app shows. */
const glyphs = {
  'auto-awesome': 0xe65f,
  'local-mall': 0xe54c,
  'shopping-cart': 0xe8cc,
  'volunteer-activism': 0xea70,
};

export const MaterialIcon = createIconSet(glyphs, 'material', font);
