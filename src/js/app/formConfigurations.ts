declare const require: {
  context(folder: string, deep: boolean, name: RegExp): { (key: string): unknown; keys(): string[] };
};

const configurations = require.context('../configs', true, /^\.\/[^/]+\/(creation|edit)\.ts$/);
configurations.keys().forEach(configurations);

export {};
