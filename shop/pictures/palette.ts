/*
 * Holds the colours of stones and metals as hue, saturation and lightness, and finds them by name.
 * Both lookups end in a fallback, so a name without an entry still gives a colour that can be
 * drawn.
 */
import type { Color } from './svg';

const STONES: Record<string, Color> = {
  Alexandrite: [165, 45, 40],
  Amethyst: [275, 55, 52],
  Aquamarine: [190, 58, 72],
  'Blue Sapphire': [222, 78, 42],
  'Blue Topaz': [199, 82, 56],
  Citrine: [36, 90, 52],
  Coral: [8, 72, 52],
  'Cubic Zirconia': [210, 22, 82],
  Diamond: [208, 24, 80],
  Emerald: [152, 74, 36],
  Garnet: [345, 68, 36],
  Iolite: [245, 42, 48],
  Kunzite: [315, 48, 74],
  Moonstone: [212, 38, 80],
  Morganite: [14, 62, 77],
  Onyx: [230, 10, 17],
  Opal: [188, 34, 80],
  Pearl: [38, 38, 87],
  Peridot: [78, 66, 48],
  'Pink Sapphire': [332, 76, 62],
  Polki: [42, 34, 76],
  Ruby: [346, 82, 42],
  Spinel: [352, 76, 50],
  Tanzanite: [250, 62, 50],
  Tourmaline: [338, 66, 50],
  Turquoise: [180, 58, 54],
  'Yellow Sapphire': [47, 90, 57],
  Zircon: [196, 66, 66],
};
/** Colours whose name says more than that of the stone. */
const SPECIAL: Record<string, Color> = {
  'Chrome Green': [140, 60, 36],
  Golden: [41, 62, 72],
  Lavender: [270, 42, 70],
  Mandarin: [22, 88, 50],
  'Peacock Black': [190, 16, 34],
  Pink: [350, 44, 85],
  Tsavorite: [142, 66, 40],
};

/**
 * A special colour name wins over the stone: `stoneColor('Garnet', 'Tsavorite')` gives the green
 * [142, 66, 40], not the red of Garnet. A colour name that isn't in `SPECIAL`, or an empty one,
 * falls through to the stone, and an unknown stone becomes a pale blue.
 */
export function stoneColor(stone: string, name = ''): Color {
  return SPECIAL[name] ?? STONES[stone] ?? [206, 24, 80];
}

const METALS: Record<string, Color> = {
  Yellow: [43, 72, 58],
  Rose: [16, 56, 70],
  White: [215, 14, 78],
  Polished: [210, 10, 80],
  Rhodium: [215, 16, 82],
  Oxidised: [215, 8, 58],
};

/**
 * An unknown metal gets the same triple as `Yellow`; change both together.
 */
export const metalColor = (metal: string): Color => METALS[metal] ?? [43, 72, 58];
