import type { Drawing, DrawnPiece } from './drawing';
import { earrings } from './earrings';
import { anklet, bangle, bracelet } from './loops';
import { looseStones } from './loose';
import { chain, necklace, nosePin, pendant } from './neckwear';
import { ring } from './rings';
import { Setting } from './setting';
import { Sheet } from './sheet';
import type { Point } from './svg';

const PIECES: Record<string, (setting: Setting) => string> = {
  Anklet: anklet,
  Bangle: bangle,
  Bracelet: bracelet,
  Chain: chain,
  Earrings: earrings,
  Mangalsutra: necklace,
  Necklace: necklace,
  'Nose Pin': nosePin,
  Pendant: pendant,
  Ring: ring,
  'Toe Ring': ring,
};
/** Gold lies on a warm ground, silver and stones on a cool one. */
const WARM = ['#fefcf8', '#f3ebdd'];
const COOL = ['#fcfdfe', '#e4eaf0'];
/** A cut stone in a few strokes. */
const OUTLINE =
  'M140 146H260L304 204 200 300 96 204ZM96 204H304M140 146 164 204 200 300 236 204 260 146';
/** Pieces that stand or lie on the ground; others hang. */
const STANDING = ['Anklet', 'Bangle', 'Bracelet', 'Ring', 'Toe Ring'];

/** The part of a piece that one wants to see from near. */
const FOCUS: Record<string, Point> = {
  Bangle: [200, 236],
  Bracelet: [200, 250],
  Earrings: [122, 206],
  Mangalsutra: [200, 240],
  Necklace: [200, 222],
  Ring: [200, 142],
};

/** A photograph of goods, as the shop's photographer would take it, or the sign that there is none. */
export function draw(drawing: Drawing | undefined, size: number): string {
  const sheet = new Sheet();
  let subject = `<path d="${OUTLINE}" fill="none" stroke="#c6cfd8" stroke-width="5" stroke-linejoin="round"/>`;
  let ground = COOL;
  if (drawing && 'category' in drawing) {
    subject = drawPiece(sheet, drawing);
    ground = ['Yellow', 'Rose'].includes(drawing.metal) ? WARM : COOL;
  } else if (drawing) {
    subject = looseStones(sheet, drawing);
  }
  const paint = sheet.gradient(ground, [0, 0, 0.5, 1]);
  return [
    `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}" viewBox="${section(drawing)}">`,
    sheet.definitions,
    `<path d="M0 0H400V400H0Z" fill="${paint}"/>`,
    subject,
    '</svg>',
  ].join('');
}

function section(drawing: Drawing | undefined): string {
  const category = drawing && 'category' in drawing ? drawing.category : '';
  const [x, y] = FOCUS[category] ?? [200, 200];
  return drawing?.isClose ? `${x - 95} ${y - 95} 190 190` : '0 0 400 400';
}

function drawPiece(sheet: Sheet, piece: DrawnPiece): string {
  const shadow = sheet.shadow([30, 25, 16], 0.4);
  const floor = `<ellipse cx="200" cy="322" rx="150" ry="20" fill="${shadow}"/>`;
  const drawn = (PIECES[piece.category] ?? ring)(new Setting(sheet, piece));
  return (STANDING.includes(piece.category) ? floor : '') + drawn;
}
