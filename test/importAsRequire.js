/** Turns `import()`, which loads code later in a browser, into a `require`: Jest runs CommonJS. */
module.exports = ({ template }) => {
  const later = template.expression(
    'Promise.resolve().then(() => require(ADDRESS)).then((it) => (it.__esModule ? it : { ...it, default: it }))',
  );
  return {
    visitor: {
      CallExpression(path) {
        if (path.node.callee.type !== 'Import') return;
        path.replaceWith(later({ ADDRESS: path.node.arguments[0] }));
      },
    },
  };
};
