module.exports = function (api) {
  // Builds include only those components of `react-native-paper` that are used.
  const plugins = [api.env('test') ? './test/importAsRequire.js' : 'react-native-paper/babel'];
  return { presets: ['babel-preset-expo'], plugins };
};
