import montserratLight from '@expo-google-fonts/montserrat/300Light/Montserrat_300Light.ttf';
import montserratRegular from '@expo-google-fonts/montserrat/400Regular/Montserrat_400Regular.ttf';
import montserratMedium from '@expo-google-fonts/montserrat/500Medium/Montserrat_500Medium.ttf';
import montserratSemiBold from '@expo-google-fonts/montserrat/600SemiBold/Montserrat_600SemiBold.ttf';
import montserratBold from '@expo-google-fonts/montserrat/700Bold/Montserrat_700Bold.ttf';
import montserratExtraBold from '@expo-google-fonts/montserrat/800ExtraBold/Montserrat_800ExtraBold.ttf';
import publicSansRegular from '@expo-google-fonts/public-sans/400Regular/PublicSans_400Regular.ttf';
import publicSansMedium from '@expo-google-fonts/public-sans/500Medium/PublicSans_500Medium.ttf';
import publicSansSemiBold from '@expo-google-fonts/public-sans/600SemiBold/PublicSans_600SemiBold.ttf';
import publicSansBold from '@expo-google-fonts/public-sans/700Bold/PublicSans_700Bold.ttf';
import { Asset } from 'expo-asset';

const files = {
  'Montserrat-Light': montserratLight,
  'Montserrat-Regular': montserratRegular,
  'Montserrat-Medium': montserratMedium,
  'Montserrat-SemiBold': montserratSemiBold,
  'Montserrat-Bold': montserratBold,
  'Montserrat-ExtraBold': montserratExtraBold,
  'PublicSans-Regular': publicSansRegular,
  'PublicSans-Medium': publicSansMedium,
  'PublicSans-SemiBold': publicSansSemiBold,
  'PublicSans-Bold': publicSansBold,
};

function fetchFonts(names: string[]): void {
  for (const name of names) document.fonts.load(`1em "${name}"`).catch(() => {});
}

/**
 * Declares the fonts. The browser fetches each when a text first uses it. Each is declared for every weight: otherwise
 * Firefox and Safari would make the bold ones even bolder.
 */
export function addFonts(): void {
  if (typeof document === 'undefined') return;
  const style = document.createElement('style');
  style.textContent = Object.entries(files)
    .map(([name, file]) => {
      const { uri } = Asset.fromModule(file);
      return `@font-face { font-family: "${name}"; src: url("${uri}"); font-weight: 1 1000; font-display: swap; }`;
    })
    .join('\n');
  document.head.append(style);
  // Every screen needs these, and the layout moves when a text changes its font after it was drawn.
  fetchFonts(['Montserrat-Regular', 'Montserrat-SemiBold']);
}

/** Fetches the remaining fonts early, so that the headlines of later screens do not begin in another font. */
export function fetchOtherFonts(): void {
  if (typeof document !== 'undefined') fetchFonts(Object.keys(files));
}
