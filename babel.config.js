module.exports = function (api) {
  const plugins = api.env('test') ? ['./test/importAsRequire.js'] : [];
  return { presets: ['babel-preset-expo'], plugins };
};
