/** @jest-environment node */
import { split } from './split.mjs';

type Module = [path: string, needs: string[], loads?: string[], weight?: number];

const app: Module[] = [
  [
    'index.ts',
    ['react.js'],
    ['Tab.tsx', 'List.tsx', 'Card.tsx', 'dialog/index.ts', 'button.tsx', 'react.js'],
  ],
  ['react.js', []],
  ['Tab.tsx', ['react.js', 'button.tsx'], ['Chart.tsx']],
  ['button.tsx', [], [], 500],
  ['Chart.tsx', ['react.js']],
  ['configurations.ts', ['fields.tsx', 'dates.ts']],
  ['fields.tsx', ['button.tsx'], [], 500],
  ['dates.ts', []],
  ['List.tsx', ['fields.tsx', 'cells.tsx']],
  ['Card.tsx', ['fields.tsx', 'cells.tsx']],
  ['cells.tsx', []],
  ['dialog/index.ts', ['dates.ts']],
];
const shared = [
  { name: 'firstTab', from: (path: string) => path === 'Tab.tsx', worth: 300 },
  { name: 'configurations', from: (path: string) => path === 'configurations.ts', worth: 300 },
];

const idOf = (path: string) => app.findIndex(([own]) => own === path);
const graph = app.map(([path, needs, loads = []]) => ({
  path,
  needs: needs.map(idOf),
  loads: loads.map(idOf),
}));
const definitions = graph.map(
  ({ needs, loads }, id) =>
    `__d(function(){\`\n${' '.repeat(app[id]![3] ?? 0)}\`},${id},[${[...needs, ...loads]}]);`,
);
const bundle = `var runtime;\n${definitions.join('\n')}\n__r(0);`;
const contents = ({ parts }: { parts: { path: string }[] }) => parts.map(({ path }) => path).join(' ');

const tab = 'Tab.tsx button.tsx';
const configurations = 'configurations.ts fields.tsx dates.ts';

test.each([
  { case: 'the first tab waits for nothing that it does not draw', target: 'Tab.tsx', scripts: [tab] },
  { case: 'what it loads later stands apart', target: 'Chart.tsx', scripts: ['Chart.tsx'] },
  {
    case: 'a screen builds on shared scripts',
    target: 'List.tsx',
    scripts: [tab, configurations, 'List.tsx cells.tsx'],
  },
  {
    case: 'and on no other screen',
    target: 'Card.tsx',
    scripts: [tab, configurations, 'Card.tsx cells.tsx'],
  },
  { case: 'a little of one is copied', target: 'dialog/index.ts', scripts: ['dialog/index.ts dates.ts'] },
  { case: 'a module of a shared script', target: 'button.tsx', scripts: [tab] },
  { case: 'a module of the entry', target: 'react.js', scripts: [] },
])('$case', ({ target, scripts }) => {
  const { entry, of } = split(bundle, graph, shared);
  expect(contents(entry)).toBe('index.ts react.js');
  expect(of.get(target).map(contents)).toEqual(scripts);
});

test.each([
  { case: 'another start', from: '__r(0);', to: 'run(0);' },
  { case: 'dependencies that are no list', from: ',1,[]);', to: ',1,{});' },
  { case: 'other ids than those of the graph', from: ',4,[1]);', to: ',4,[2]);' },
])('a bundle with $case fails the build', ({ from, to }) => {
  expect(() => split(bundle.replace(from, to), graph, shared)).toThrow('cannot be cut into scripts');
});
