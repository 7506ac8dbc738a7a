import type { Drawing, DrawnPiece } from './drawing';
import { earrings } from './earrings';
import { anklet, bangle, bracelet } from './loops';
import { looseStones } from './loose';
import { chain, necklace, nosePin, pendant } from './neckwear';
import { ring } from './rings';
import { Setting } from './setting';
import { Sheet } from './sheet';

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
/** These stand or lie on the ground; the others hang. */
const STANDING = ['Anklet', 'Bangle', 'Bracelet', 'Ring', 'Toe Ring'];

/** A photograph of goods, as the shop's photographer would take it, or the sign that there is none. */
export function draw(drawing: Drawing | undefined, size: number): string {
  const sheet = new Sheet();
  let subject = `<path d="${OUTLINE}" fill="none" stroke="#b9c4cf" stroke-width="7" stroke-linejoin="round"/>`;
  let ground = COOL;
  if (drawing && 'category' in drawing) {
    subject = drawPiece(sheet, drawing);
    ground = ['Yellow', 'Rose'].includes(drawing.metal) ? WARM : COOL;
  } else if (drawing) {
    subject = looseStones(sheet, drawing);
  }
  const paint = sheet.gradient(ground, [0, 0, 0.5, 1]);
  return [
    `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}" viewBox="0 0 400 400">`,
    sheet.definitions,
    `<path d="M0 0H400V400H0Z" fill="${paint}"/>`,
    subject,
    '</svg>',
  ].join('');
}

function drawPiece(sheet: Sheet, piece: DrawnPiece): string {
  const shadow = sheet.shadow([30, 25, 16], 0.4);
  const floor = `<ellipse cx="200" cy="322" rx="150" ry="20" fill="${shadow}"/>`;
  const drawn = (PIECES[piece.category] ?? ring)(new Setting(sheet, piece));
  return (STANDING.includes(piece.category) ? floor : '') + drawn;
}
