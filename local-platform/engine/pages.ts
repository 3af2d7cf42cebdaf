import type { Context, Hono } from 'hono';
import { findPlaces } from '../geo/places';
import { tile } from '../geo/tiles';
import { KNOWN_TO_APP } from '../samples/applications';
import type { ApiEnv } from './api';
import type { World } from './world';

const safe = (text: string) => text.replace(/[<>&"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

const page = (title: string, text: string) =>
  `<!doctype html><html lang="ru"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${safe(title)}</title><body style="font:16px sans-serif;margin:24px;max-width:640px">
<h1>${safe(title)}</h1><p>${safe(text)}</p></body></html>`;

/** The pages and data without a sign-in: the map, its suggestions, and web pages. */
export const publicPages = (app: Hono<ApiEnv>, world: World) => {
  app.get('/tiles/:z{[0-9]+}/:x{[0-9]+}/:y{[0-9]+\\.svg}', (c) => {
    const [z, x, y] = ['z', 'x', 'y'].map((name) => Number.parseInt(c.req.param(name as 'z'), 10));
    if (z! > 22) return c.notFound();
    return c.body(tile(z!, x!, y!), 200, {
      'content-type': 'image/svg+xml',
      'cache-control': 'public, max-age=86400',
    });
  });

  app.get('/suggestions', (c) =>
    c.json(
      findPlaces(c.req.query('text') ?? '').map(({ text, lat, lng, type }) => ({
        displayText: text,
        point: { lat, lng },
        type,
      })),
    ),
  );

  app.get('/policy', (c) =>
    c.html(page('Политика конфиденциальности', 'Это образец страницы: настоящую называет настройка.')),
  );
  app.get('/selection/:token', (c) => c.html(page('Подборка объектов', 'Так подборку видит клиент.')));
  app.get('/report-owner/:token', (c) =>
    c.html(page('Отчёт собственнику', 'Звонки, показы и реклама объекта за месяц.')),
  );

  // The pages of records for which the app has no screen. All other addresses belong to the app. There is no
  // session here, so the page must not show the record's data.
  app.get('/:alias/:id{[0-9]+}', async (c: Context, next) => {
    const alias = c.req.param('alias') ?? '';
    if (KNOWN_TO_APP.has(alias)) return next();
    const section = world.application(alias)?.entry.title ?? alias;
    return c.html(page('Карточка на сайте', `${section} № ${c.req.param('id')}`));
  });
};
