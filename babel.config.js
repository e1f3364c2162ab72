module.exports = function (api) {
  // Builds take only those parts of the control kit that somebody uses.
  const plugins = [api.env('test') ? './test/importAsRequire.js' : 'react-native-paper/babel'];
  return { presets: ['babel-preset-expo'], plugins };
};
