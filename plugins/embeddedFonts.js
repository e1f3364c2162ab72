const weights = { Light: 300, Regular: 400, Medium: 500, SemiBold: 600, Bold: 700, ExtraBold: 800 };
const families = { Montserrat: 'montserrat', PublicSans: 'public-sans' };

const fonts = Object.entries(families).flatMap(([family, folder]) =>
  Object.entries(weights).map(([name, weight]) => ({
    name: `${family}-${name}`,
    weight,
    path: `node_modules/@expo-google-fonts/${folder}/${weight}${name}/${family}_${weight}${name}.ttf`,
  })),
);

/** Both font families as part of the native app, under the names that styles use on every system. */
const embeddedFonts = {
  // iOS takes the name from the file, Android from here.
  ios: { fonts: fonts.map(({ path }) => path) },
  android: {
    fonts: fonts.map(({ name, weight, path }) => ({ fontFamily: name, fontDefinitions: [{ path, weight }] })),
  },
};

module.exports = { embeddedFonts };
