/**
 * The layers of an illustration, back to front: the base patch, flat shapes, openings, and the main subject in thick
 * lines. A "ring" is such a line with a white fill.
 */
export type ShapeKind =
  'ground' | 'flat' | 'hole' | 'softLine' | 'line' | 'ring' | 'dot' | 'bars' | 'playedBars';

export interface Drawing {
  width: number;
  height: number;
  /** Fills its box, even if that changes the proportions. */
  stretched?: boolean;
  shapes: readonly (readonly [kind: ShapeKind, path: string])[];
}

const wide = (...shapes: Drawing['shapes']): Drawing => ({
  width: 260,
  height: 180,
  shapes: [['ground', 'M28 154C-2 112 32 38 98 32s124-8 138 48-10 84-62 84H62c-16 0-26-2-34-10Z'], ...shapes],
});

const square = (...shapes: Drawing['shapes']): Drawing => ({
  width: 200,
  height: 200,
  shapes: [
    ['ground', 'M20 158C-4 112 14 40 74 28s110 10 116 66-14 82-64 84H54c-16 0-26-4-34-20Z'],
    ...shapes,
  ],
});

const circle = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${r * 2} 0a${r} ${r} 0 1 0 ${-r * 2} 0Z`;

export const drawings = {
  Search: wide(
    ['flat', 'M52 90 96 54l44 36v62H52ZM148 66h46v86h-46Z'],
    ['hole', 'M86 152v-30a10 10 0 0 1 20 0v30Z'],
    ['ring', circle(162, 92, 34)],
    ['line', 'm187 117 27 27M150 86a14 14 0 0 1 12-8'],
  ),
  LikeTwo: wide(
    ['flat', 'M92 130C36 98 40 52 68 50c12 0 20 8 24 16 4-8 12-16 24-16 28 2 32 48-24 80Z'],
    ['ring', 'M162 148c-64-38-58-88-28-90 14 0 24 9 28 19 4-10 14-19 28-19 30 2 36 52-28 90Z'],
    ['line', 'M130 90a12 12 0 0 1 6-10'],
  ),
  EmptyNotification: square(
    ['flat', circle(142, 72, 26)],
    ['ring', 'M52 142h96c-10-10-12-18-12-32V94a36 36 0 0 0-72 0v16c0 14-2 22-12 32Z'],
    ['line', 'M100 58V48M88 160a13 13 0 0 0 24 0'],
  ),
  EmptyRelations: square(
    ['softLine', circle(124, 112, 32)],
    ['line', circle(78, 92, 32)],
    ['softLine', 'M94 101a32 32 0 0 0 1 24'],
  ),
  EmptyFiles: square(
    ['flat', 'M42 60a8 8 0 0 1 8-8h30l14 16h52a8 8 0 0 1 8 8v66H42Z'],
    ['hole', 'M60 82h76v40H60Z'],
    ['ring', 'M42 148 60 98h112l-18 50Z'],
  ),
  EmptyInbox: square(
    ['flat', 'M66 44h68v64H66Z'],
    ['hole', 'M80 60h40v6H80ZM80 76h28v6H80Z'],
    ['ring', 'M42 104h34c2 14 10 22 24 22s22-8 24-22h34v48H42Z'],
  ),
  EmptyDocs: square(
    ['flat', 'm44 62 66-16 22 90-66 16Z'],
    ['ring', 'M74 54h46l26 26v78H74Z'],
    ['line', 'M118 56v26h26'],
  ),
  SomethingWrong: square(
    ['flat', 'M132 68h10a32 32 0 0 1 0 64h-10Z'],
    ['softLine', 'M174 100h14'],
    ['ring', 'M72 72H62a28 28 0 0 0 0 56h10Z'],
    ['line', 'M34 100H14M76 88h20M76 112h20M108 64l6-14M90 56l-4-14M108 136l6 14M90 144l-4 14'],
  ),
  UpdateVersion: square(
    ['flat', 'M112 60h42a6 6 0 0 1 6 6v76a6 6 0 0 1-6 6h-42Z'],
    ['ring', 'M62 38h60a8 8 0 0 1 8 8v108a8 8 0 0 1-8 8H62a8 8 0 0 1-8-8V46a8 8 0 0 1 8-8Z'],
    ['line', 'M92 128V76M74 92l18-18 18 18'],
  ),
  Handshake: square(
    ['flat', 'm16 78 30-14 22 52-30 14ZM184 78l-30-14-22 52 30 14Z'],
    ['ring', 'M58 82l30-8 14 8 20-8 22 8 0 32-34 32a10 10 0 0 1-14 0l-36-34Z'],
    ['line', 'M102 82 84 98a8 8 0 0 0 12 10l14-10 24 22'],
  ),
  NewClient: square(
    ['flat', `${circle(84, 76, 26)}M36 156a48 44 0 0 1 96 0Z`],
    ['ring', circle(142, 108, 26)],
    ['line', 'M142 96v24M130 108h24'],
  ),
  LunchBreak: square(
    ['softLine', 'M80 64c-8-8 8-14 0-22M108 64c-8-8 8-14 0-22'],
    ['line', 'M134 92h8a16 16 0 0 1 0 32h-8'],
    ['ring', 'M54 82h80v36a28 28 0 0 1-28 28H82a28 28 0 0 1-28-28Z'],
    ['line', 'M46 164h96'],
  ),
  Laptop: square(
    ['ring', 'M50 50h100a6 6 0 0 1 6 6v76H44V56a6 6 0 0 1 6-6Z'],
    ['flat', 'm100 64 30 24v36H70V88Z'],
    ['hole', 'M93 124v-16a7 7 0 0 1 14 0v16Z'],
    ['line', 'M28 150h144'],
  ),
  OnlinePresentation: square(
    ['ring', 'M42 46h116v82H42Z'],
    ['flat', 'M62 96h16v20H62ZM92 80h16v36H92ZM122 62h16v54h-16Z'],
    ['line', 'M30 46h140M100 128v20M74 168l26-20 26 20'],
  ),
  Track: waveform('bars'),
  TrackFilled: waveform('playedBars'),
  OnlinePayment: square(
    ['flat', 'M56 44h112a8 8 0 0 1 8 8v66H56Z'],
    ['ring', 'M32 66h112a8 8 0 0 1 8 8v72a8 8 0 0 1-8 8H32a8 8 0 0 1-8-8V74a8 8 0 0 1 8-8Z'],
    ['line', 'm74 132 28-42'],
    ['dot', `${circle(72, 96, 8)}${circle(104, 126, 8)}`],
  ),
  PersonalData: square(
    ['flat', 'M46 36h64l26 26v98H46Z'],
    ['hole', 'M62 70h40v8H62ZM62 90h56v8H62ZM62 110h24v8H62Z'],
    ['line', 'M112 116v-12a16 16 0 0 1 32 0v12'],
    ['ring', 'M100 116h56v42h-56Z'],
    ['line', 'M128 134v6'],
  ),
  CheckList: square(
    ['ring', 'M50 36h100v128H50Z'],
    ['flat', 'M106 62h28v10h-28ZM106 96h28v10h-28ZM106 130h28v10h-28Z'],
    ['line', 'm68 66 8 8 14-14M68 100l8 8 14-14M68 134l8 8 14-14'],
  ),
} satisfies Record<string, Drawing>;

export type SvgImageName = keyof typeof drawings;

/** The bars of a recorded voice: 2 wide, 2 apart, swelling and fading like words. */
function waveform(kind: ShapeKind): Drawing {
  const bars = Array.from({ length: 50 }, (_, index) => {
    const loud = Math.abs(Math.sin(index * 0.37) * Math.sin(index * 1.9 + 1)) * 0.85 + 0.15;
    return `M${index * 4} ${100 - loud * 100}h2V${100 + loud * 100}h-2Z`;
  });
  return { width: 200, height: 200, shapes: [[kind, bars.join('')]], stretched: true };
}
