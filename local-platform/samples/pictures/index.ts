import { png } from '../../engine/png';
import { EMPLOYEES } from '../people';
import { Dice } from '../random';
import { Canvas } from './canvas';
import * as indoors from './indoors';
import * as outdoors from './outdoors';
import { CLOTHS, SKIES } from './parts';

/** Smaller ids belong to sample pictures, which are drawn when they are first requested. */
export const PICTURES = 1_000_000;
/** Portraits have the ids from here to 999. Ids that differ only in the thousands have the same picture. */
export const PORTRAITS = 600;
const DIFFERENT = 1000;

export const isPortrait = (id: number) => id >= PORTRAITS && id < DIFFERENT;

const SCENES = { ...indoors, ...outdoors };
type SceneName = keyof typeof SCENES;
const NAMES = (Object.keys(SCENES) as SceneName[]).sort();
const VARIANTS = Math.floor((PORTRAITS - 1) / NAMES.length);

/** The id of a picture of this scene. `seed` selects its colours and proportions. */
export const pictureOf = (scene: SceneName, seed: number) =>
  1 + (seed % VARIANTS) * NAMES.length + NAMES.indexOf(scene);

/** The scenes for the photos of each category. */
const ALBUMS: Record<string, readonly SceneName[]> = {
  flat: ['living', 'kitchen', 'bedroom', 'dining', 'block', 'bathroom', 'plan'],
  room: ['bedroom', 'living', 'kitchen', 'bathroom', 'block'],
  house: ['cottage', 'living', 'kitchen', 'bedroom', 'dining', 'bathroom', 'land', 'plan'],
  land: ['land', 'land', 'land'],
  commercial: ['shop', 'office', 'office', 'block'],
  garage: ['garages', 'workshop'],
  building: ['towers', 'block', 'dining', 'plan'],
};

/** A picture that belongs only to this record, so that rotating it changes no other record. */
export const ownPictureOf = (scene: SceneName, record: number, seed = record) =>
  record * DIFFERENT + pictureOf(scene, seed);

/** The same picture for another record. */
export const copyOf = (picture: number, record: number) => record * DIFFERENT + (picture % DIFFERENT);

/** Up to `count` photos for a record of this category, or for a new "building". */
export const photosOf = (category: string, record: number, count: number) => {
  const album = ALBUMS[category]!;
  // Flats start with different photos: else a list of them would look like the same flat.
  const start = category === 'flat' ? record % 5 : 0;
  return [...album.slice(start), ...album.slice(0, start)]
    .slice(0, count)
    .map((scene, index) => ownPictureOf(scene, record, record + index * 7));
};

const HAIR = ['2f2522', '5b3b26', '8f6a3f', 'c9a25f', '7a3f2a'];
const SKIN = 'f0c8a8';

const portrait = (c: Canvas, dice: Dice, isWoman: boolean) => {
  const hair = dice.pick(HAIR);
  c.box(dice.pick(SKIES), 0, 0, 160, 160);
  if (isWoman) c.box(hair, 42, 24, 76, 100, 36);
  c.oval(dice.pick(CLOTHS)[1], 80, 168, 64, 54);
  c.box('e3b695', 69, 96, 22, 32, 10);
  c.oval(hair, 80, 56, 32, 31);
  c.oval(SKIN, 80, 73, 28, 34);
  c.oval(hair, 74, 43, 25, 12);
};

/** Pictures of rooms, houses, plans and people. The same id always has the same picture. */
export const picture = (number: number, small: boolean) => {
  const id = number % DIFFERENT;
  const dice = new Dice(id);
  const isPerson = isPortrait(id);
  const [width, height] = isPerson ? [320, 320] : [800, 600];
  const shrink = small ? 4 : 1;
  const canvas = new Canvas(width / shrink, height / shrink, dice.chance(0.5));
  if (isPerson) portrait(canvas, dice, EMPLOYEES[id - PORTRAITS - 1]?.gender === 'female');
  else SCENES[NAMES[(id + NAMES.length - 1) % NAMES.length]!](canvas, dice);
  return png(canvas.width, canvas.height, canvas.points);
};
