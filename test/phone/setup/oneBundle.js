/** A Babel plugin for what the bundler does on a phone: `import()` and `require.context` become `require`. */
module.exports = ({ template }) => ({
  visitor: {
    CallExpression(path) {
      const callee = path.get('callee');
      const given = path.node.arguments;
      if (callee.isImport()) {
        path.replaceWith(template.expression.ast`Promise.resolve().then(() => require(${given[0]}))`);
      } else if (callee.matchesPattern('require.context')) {
        // The folder is read when the test runs: a list made here would stay in the cache while files are added.
        const gather = JSON.stringify(require.resolve('./requireContext.js'));
        path.replaceWith(template.expression.ast`require(${gather})(__dirname, ${given})`);
      }
    },
  },
});
