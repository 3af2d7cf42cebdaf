// The app with the phone's own files, started once. Each file of `steps` holds the tests of one capability.
import { readdirSync } from 'node:fs';
import { join, parse } from 'node:path';
import { setSignedRoot } from '@/services/navigation';
import { fill, launch, platform, press, see, takeFaults } from './phone';

/** The first run compiles the whole app. */
const START_TIME = 300_000;

let quit: () => Promise<void>;

beforeAll(async () => {
  const { email, password } = platform.accounts[0]!;
  quit = launch();
  await fill('Email', email);
  await fill('Пароль', password);
  await press('Войти');
  await see('Меню');
}, START_TIME);

afterAll(() => quit());

// Every test starts on the desktop, wherever the last one has ended.
beforeEach(() => setSignedRoot());

afterEach(() => expect(takeFaults()).toEqual([]));

for (const file of readdirSync(join(__dirname, 'steps')).sort()) {
  describe(parse(file).name, () => {
    require(`./steps/${file}`);
  });
}
