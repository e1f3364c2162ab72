const { AndroidConfig, withProjectBuildGradle } = require('expo/config-plugins');

/** With the memory limits of the template, a release build fails with "OutOfMemoryError: Metaspace". */
const withMoreMemory = AndroidConfig.BuildProperties.createBuildGradlePropsConfigPlugin(
  [{ propName: 'org.gradle.jvmargs', propValueGetter: () => '-Xmx4096m -XX:MaxMetaspaceSize=1536m' }],
  'withMemory',
);

const sameAnnotations = `
// Without this, the marketing library would be compiled and run with two versions of a package, which Gradle refuses.
project(":react-native-moengage") { library ->
  library.plugins.withId("com.android.library") {
    library.dependencies.add("implementation", "org.jetbrains:annotations:23.0.0")
  }
}
`;

/**
 * Adds what Gradle needs to build an app of this size with these libraries.
 * @type {import('expo/config-plugins').ConfigPlugin}
 */
const withAndroidBuild = (config) =>
  withProjectBuildGradle(withMoreMemory(config, {}), (mod) => {
    if (!mod.modResults.contents.includes(sameAnnotations)) mod.modResults.contents += sameAnnotations;
    return mod;
  });

module.exports = { withAndroidBuild };
