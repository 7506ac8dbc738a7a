/** Symbols that the framework's icon set lacks, in its manner: 512 by 512, lines 32 wide. */

const svg = d =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 512 512"><path d="${d}" fill="none"
    stroke="currentColor" stroke-width="32" stroke-linecap="round" stroke-linejoin="round"/></svg>`;

/**
 * A page with a folded corner, open at the bottom: both sides end at y 232, so the letters that
 * `pdf` and `xls` append, from y 304 down, stand clear of it. They begin with an absolute `M`, so
 * it doesn't matter where this path ends.
 */
const SHEET = 'M96 232V96a48 48 0 0 1 48-48h146l126 126v58M288 56v88a32 32 0 0 0 32 32h88';

/**
 * `filter-on` is written out since its dot is filled, while `svg` draws one path without a fill.
 */
export const symbols = {
  'filter-on': `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 512 512">
    <g fill="none" stroke="currentColor" stroke-width="32" stroke-linecap="round">
      <path d="M64 144h152M64 272h64M224 272h224M64 400h224M384 400h64"/>
      <circle cx="176" cy="272" r="32"/><circle cx="336" cy="400" r="32"/></g>
    <circle cx="376" cy="120" r="88" fill="currentColor"/></svg>`,
  history: svg('M96 176a184 184 0 1 1-22 110M88 80v104h104M256 160v112l72 48'),
  pdf: svg(
    `${SHEET}M64 464V304h36a40 40 0 0 1 0 80H64M208 304v144h28a52 52 0 0 0 52-52v-40a52 52 0 0 0-52-52ZM368 464V304h80M368 384h64`,
  ),
  xls: svg(
    `${SHEET}M64 304l96 152M160 304 64 456M224 304v152h64M440 316c-14-10-30-14-46-12-40 4-40 56 0 68 52 14 52 76 4 84-20 2-38-4-50-14`,
  ),
};
