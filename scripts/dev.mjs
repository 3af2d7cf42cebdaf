// npm run dev: the app with live reload, the development record and the catalogue of components.
import { bin, install, run } from './tools.mjs';

await install();
process.exit(
  await run(bin('expo'), ['start', '--web', '--port', process.env.PORT ?? '8081'], {
    // Without CI=1, since live reload needs the bundler to watch the files.
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', BROWSER: 'none' },
  }),
);
