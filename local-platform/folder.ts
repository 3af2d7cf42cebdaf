import { readdirSync } from 'node:fs';
import { join } from 'node:path';

/** The default exports of a folder's files. So a new application or route needs only a new file. */
export const folder = <T>(name: string): { name: string; value: T }[] =>
  readdirSync(join(__dirname, name))
    .filter((file) => /\.ts$/.test(file) && !/\.(test|d)\.ts$/.test(file))
    .sort()
    .map((file) => ({
      name: file.replace(/\.ts$/, ''),
      value: require(join(__dirname, name, file)).default as T,
    }));
