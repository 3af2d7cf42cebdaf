// The engine of Safari and of an iPhone's web views. Playwright's build of it is not available as a package,
// so WebKitGTK is controlled by WebDriver.
import { type ChildProcess, execSync, spawn } from 'node:child_process';
import { once } from 'node:events';
import { readFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { isDeepStrictEqual } from 'node:util';
import { test as base, expect } from '@playwright/test';
import { listen, type RunningPlatform } from '../local-platform/listen';

const queries = readFileSync(
  require.resolve('@testing-library/dom/dist/@testing-library/dom.umd.min.js'),
  'utf8',
);

async function freePort() {
  const server = createServer().listen(0, '127.0.0.1');
  await once(server, 'listening');
  const { port } = server.address() as { port: number };
  server.close();
  return port;
}

/** Starts a session. Returns its address, and the process of its driver, which the caller must end. */
async function openSession(display: string) {
  const port = await freePort();
  const driver = spawn('WebKitWebDriver', [`--port=${port}`], {
    env: { ...process.env, DISPLAY: display, LANG: 'ru_RU.UTF-8', TZ: 'Europe/Moscow' },
    stdio: 'ignore',
  });
  const address = `http://127.0.0.1:${port}`;
  await expect
    .poll(() =>
      fetch(`${address}/status`).then(
        ({ ok }) => ok,
        () => false,
      ),
    )
    .toBe(true);
  // The small browser in the package.
  const binary = execSync('dpkg -L libwebkit2gtk-4.1-0 | grep /MiniBrowser$').toString().trim();
  const options = { binary, args: ['--automation'] };
  const capabilities = { alwaysMatch: { browserName: 'MiniBrowser', 'webkitgtk:browserOptions': options } };
  const { sessionId } = await send<{ sessionId: string }>(`${address}/session`, { capabilities });
  return { address: `${address}/session/${sessionId}`, driver };
}

async function send<Value>(address: string, body?: object, method = body ? 'POST' : 'GET'): Promise<Value> {
  const reply = await fetch(address, { method, body: body && JSON.stringify(body) });
  const { value } = await reply.json();
  if (!reply.ok) throw new Error(`${value.error}: ${value.message}`);
  return value;
}

/** Runs in the page: finds the middle of a visible element by its role and name. */
function findSpot(role: string, name: string) {
  const { TestingLibraryDom } = window as unknown as {
    TestingLibraryDom: typeof import('@testing-library/dom');
  };
  if (document.querySelector('[data-testid=navigating]')) return undefined;
  const found = TestingLibraryDom.queryAllByRole(document.body, role, {
    name: new RegExp(name),
    hidden: true,
  });
  const seen = found.find((one) => !one.closest('[inert]') && one.checkVisibility());
  seen?.scrollIntoView({ block: 'nearest', inline: 'nearest' });
  const { x, y, width, height } = seen?.getBoundingClientRect() ?? new DOMRect();
  return width ? { x: Math.round(x + width / 2), y: Math.round(y + height / 2) } : undefined;
}

export class WebKitPage {
  constructor(private readonly session: string) {}

  private ask<Value>(path: string, body?: object) {
    return send<Value>(`${this.session}/${path}`, body);
  }

  open(url: string) {
    return this.ask('url', { url });
  }

  /** Runs a function in the page. */
  run<Args extends unknown[], Value>(
    script: (...args: Args) => Value,
    ...args: Args
  ): Promise<Awaited<Value>> {
    const text = `if (!window.TestingLibraryDom) { ${queries} }
      const done = arguments[arguments.length - 1];
      Promise.resolve((${script})(...[...arguments].slice(0, -1))).then(
        (value) => done({ value }), (error) => done({ error: String(error) }));`;
    return this.ask<{ value: Awaited<Value>; error?: string }>('execute/async', { script: text, args }).then(
      ({ value, error }) => {
        if (error) throw new Error(error);
        return value;
      },
    );
  }

  /** Waits until the element stops moving, since content that appears above it would shift it. */
  private async spot(role: string, name: string) {
    let place: ReturnType<typeof findSpot>;
    const stands = async () => {
      const before = place;
      place = await this.run(findSpot, role, name);
      return Boolean(place) && isDeepStrictEqual(place, before);
    };
    await expect.poll(stands, { message: `${role} ${name}` }).toBe(true);
    return place!;
  }

  /** Waits until an element is visible. `name` is a pattern. */
  async see(role: string, name: string) {
    await this.spot(role, name);
  }

  async press(role: string, name: string) {
    const place = await this.spot(role, name);
    const actions = [
      { type: 'pointerMove', duration: 0, ...place },
      { type: 'pointerDown', button: 0 },
      { type: 'pause', duration: 30 },
      { type: 'pointerUp', button: 0 },
    ];
    await this.ask('actions', { actions: [{ type: 'pointer', id: 'mouse', actions }] });
  }

  async type(text: string) {
    const actions = [...text].flatMap((value) => [
      { type: 'keyDown', value },
      { type: 'keyUp', value },
    ]);
    await this.ask('actions', { actions: [{ type: 'key', id: 'keys', actions }] });
  }

  /** Sets the width of the window. */
  resize(width: number) {
    return this.ask('window/rect', { width, height: 844 });
  }

  async countWindows() {
    return (await this.ask<string[]>('window/handles')).length;
  }

  /** The pixels' colours in each element of a selector: styles do not show what was painted. */
  async drawn(selector: string): Promise<[red: number, green: number, blue: number][][]> {
    const picture = await this.ask<string>('screenshot');
    return this.run(
      async (png, wanted) => {
        const image = new Image();
        image.src = `data:image/png;base64,${png}`;
        await image.decode();
        const paper = Object.assign(document.createElement('canvas'), image).getContext('2d')!;
        paper.canvas.width = image.width;
        paper.canvas.height = image.height;
        paper.drawImage(image, 0, 0);
        const scale = image.width / innerWidth;
        return [...document.querySelectorAll(wanted)].map((element) => {
          const { x, y, width, height } = element.getBoundingClientRect();
          const { data } = paper.getImageData(x * scale, y * scale, width * scale, height * scale);
          return Array.from(
            { length: data.length / 4 },
            (_, index) => [...data.slice(index * 4, index * 4 + 3)] as [number, number, number],
          );
        });
      },
      picture,
      selector,
    );
  }
}

const end = async (process: ChildProcess) => {
  process.kill();
  if (process.exitCode === null) await once(process, 'exit');
};

/** The pages and their platform use the machine's own time. */
export const test = base.extend<{ platform: RunningPlatform; webkit: WebKitPage }, { display: string }>({
  display: [
    // biome-ignore lint/correctness/noEmptyPattern: the runner reads from the pattern what a fixture needs
    async ({}, use) => {
      const screen = spawn('Xvfb', ['-displayfd', '3', '-screen', '0', '1280x1024x24'], {
        stdio: ['ignore', 'ignore', 'ignore', 'pipe'],
      });
      const [number] = await once(screen.stdio[3]!, 'data');
      await use(`:${String(number).trim()}`);
      await end(screen);
    },
    { scope: 'worker' },
  ],
  // biome-ignore lint/correctness/noEmptyPattern: the runner reads from the pattern what a fixture needs
  platform: async ({}, use) => {
    const platform = await listen({ now: new Date(), dist: process.env.DIST ?? 'dist/web' });
    await use(platform);
    await platform.close();
  },
  webkit: async ({ display }, use) => {
    const { address, driver } = await openSession(display);
    await use(new WebKitPage(address));
    await send(address, undefined, 'DELETE').catch(() => {});
    await end(driver);
  },
});
