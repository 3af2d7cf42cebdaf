const { readdirSync } = require('node:fs');
const { join } = require('node:path');

module.exports = (from, folder, recursive, name) => {
  const root = join(from, folder);
  const keys = readdirSync(root, { recursive })
    .map((file) => `./${file}`)
    .filter((key) => name.test(key))
    .sort();
  return Object.assign((key) => require(join(root, key)), { keys: () => keys });
};
