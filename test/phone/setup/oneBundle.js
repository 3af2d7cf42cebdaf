/** A Babel plugin that replaces `import()` and `require.context` by `require`, like a phone's bundler. */
module.exports = ({ template }) => ({
  visitor: {
    CallExpression(path) {
      const callee = path.get('callee');
      const given = path.node.arguments;
      if (callee.isImport()) {
        path.replaceWith(template.expression.ast`Promise.resolve().then(() => require(${given[0]}))`);
      } else if (callee.matchesPattern('require.context')) {
        // Reads the folder when the test runs: a list from here would stay in the cache when files are added.
        const gather = JSON.stringify(require.resolve('./requireContext.js'));
        path.replaceWith(template.expression.ast`require(${gather})(__dirname, ${given})`);
      }
    },
  },
});
