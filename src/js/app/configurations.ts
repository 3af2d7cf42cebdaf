import './address';
import './sessionPorts';

declare const require: {
  context(folder: string, deep: boolean, name: RegExp): { (key: string): unknown; keys(): string[] };
};

const configurations = require.context('../configs', true, /\/(models|list|card|sections)\.ts$/);
configurations.keys().forEach(configurations);

const fieldViews = require.context('../eav', true, /\/views\.ts$/);
fieldViews.keys().forEach(fieldViews);
