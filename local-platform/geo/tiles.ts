import { CITIES, type City } from './cities';

/** Place on the map of the whole world, in tiles of this zoom. */
const project = (lat: number, lng: number, zoom: number) => {
  const size = 2 ** zoom;
  const sin = Math.sin((lat * Math.PI) / 180);
  return { x: ((lng + 180) / 360) * size, y: (0.5 - Math.log((1 + sin) / (1 - sin)) / (4 * Math.PI)) * size };
};

const chance = (x: number, y: number) => {
  const n = Math.imul(x, 374761393) + Math.imul(y, 668265263);
  return (Math.imul(n ^ (n >>> 13), 1274126177) >>> 0) / 2 ** 32;
};

/** Blocks between streets; every tenth is a park. They are the same at every zoom from which they can be told. */
const blocks = (zoom: number, x: number, y: number) => {
  const depth = Math.min(Math.max(zoom + 1, 14), 17) - zoom;
  const count = 2 ** depth;
  const side = 256 / count;
  const gap = Math.max(2, side / 14);
  let out = '';
  for (let row = 0; row < count; row++) {
    for (let column = 0; column < count; column++) {
      const luck = chance(x * count + column, y * count + row);
      const color = luck < 0.1 ? '#cfe6c4' : luck < 0.16 ? '#dfe3ea' : '#f1eee6';
      const [left, top] = [column * side + gap / 2, row * side + gap / 2];
      out += `<rect x="${left}" y="${top}" width="${side - gap}" height="${side - gap}" rx="2" fill="${color}"/>`;
    }
  }
  return out;
};

const safe = (text: string) => text.replace(/[<&"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

const label = (text: string, x: number, y: number, size: number, color: string) =>
  `<text x="${x}" y="${y}" font-size="${size}" fill="${color}" text-anchor="middle" font-family="sans-serif" stroke="#fff" stroke-width="3" paint-order="stroke">${safe(text)}</text>`;

/** Names reach over a tile's edge, so each tile draws those of its neighbours too. */
const names = (city: City, zoom: number, x: number, y: number) => {
  const at = (lat: number, lng: number) => {
    const point = project(lat, lng, zoom);
    const place = { x: (point.x - x) * 256, y: (point.y - y) * 256 };
    return place.x > -128 && place.x < 384 && place.y > -32 && place.y < 288 ? place : null;
  };
  let out = '';
  if (zoom < 13) {
    const place = at(city.lat, city.lng);
    return place ? label(city.name, place.x, place.y, 16, '#333') : out;
  }
  for (const [name, lat, lng] of city.streets) {
    const place = at(lat, lng);
    if (place) out += label(name, place.x, place.y, 12, '#666');
  }
  for (const { color, stations } of city.lines) {
    for (const [name, lat, lng] of stations) {
      const place = at(lat, lng);
      if (place)
        out += `<circle cx="${place.x}" cy="${place.y}" r="5" fill="${color}" stroke="#fff" stroke-width="2"/>${label(name, place.x, place.y + 18, 11, color)}`;
    }
  }
  return out;
};

/** A simple map that needs no network, as one picture for each tile. */
export const tile = (zoom: number, x: number, y: number) => {
  const land = zoom < 11 ? '' : blocks(zoom, x, y);
  const texts = CITIES.map((city) => names(city, zoom, x, y)).join('');
  const ground = zoom < 11 ? '#f1eee6' : '#fff';
  return `<svg xmlns="http://www.w3.org/2000/svg" width="256" height="256"><rect width="256" height="256" fill="${ground}"/>${land}${texts}</svg>`;
};
