/** The larger pictures, drawn by hand: one blue, quiet greys, and the glint of the logo. */

const BLUE = '#0a7fc6';
const GREY = '#b9c8d6';

/** A four-pointed glint. */
const glint = (x, y, size, colour = BLUE) =>
  `<path transform="translate(${x} ${y}) scale(${size})" fill="${colour}"
    d="M0-1C.13-.22.22-.13 1 0 .22.13.13.22 0 1-.13.22-.22.13-1 0-.22-.13-.13-.22 0-1Z"/>`;

/** Two linked rings under a glint. The left ring lies above at the top, the right one below. */
const mark = `
  <mask id="left"><path fill="#fff" d="M0 0h100v100H0z"/>
    <path fill="none" stroke="#000" stroke-width="11.5" d="M43.5 60a20 20 0 0 0 40 0"/></mask>
  <mask id="right"><path fill="#fff" d="M0 0h100v100H0z"/>
    <path fill="none" stroke="#000" stroke-width="11.5" d="M16.5 60a20 20 0 0 1 40 0"/></mask>
  <g fill="none" stroke="#fff" stroke-width="5.8">
    <circle cx="36.5" cy="60" r="20" mask="url(#left)"/>
    <circle cx="63.5" cy="60" r="20" mask="url(#right)"/>
  </g>
  ${glint(50, 25, 13, '#fff')}`;

/** How many plain steps a gradient has: browsers sprinkle smooth ones, which makes large files. */
const STEPS = 64;
const stops = Array.from({ length: STEPS }, (_, i) => {
  const colour = [10 + (53 * i) / STEPS, 111 + (77 * i) / STEPS, 190 + (6 * i) / STEPS].map(
    Math.round,
  );
  return [i, i + 1].map(at => `<stop offset="${at / STEPS}" stop-color="rgb(${colour})"/>`);
});
const brand = `<linearGradient id="brand" x2="1" y2="1">${stops.flat().join('')}</linearGradient>`;

const svg = (viewBox, content) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${viewBox}">${content}</svg>`;

export const logo = svg(
  '0 0 100 100',
  `${brand}<rect width="100" height="100" rx="23" fill="url(#brand)"/>${mark}`,
);

/** The app's icon, whose corners the stores and phones cut themselves. */
export const appIcon = svg(
  '0 0 100 100',
  `${brand}<path fill="url(#brand)" d="M0 0h100v100H0z"/>${mark}`,
);

/** The foreground of Android's icon: what lies outside the middle two thirds may be cut off. */
export const appIconForeground = svg('-30 -28 160 160', mark);

/** The icon of a message, which Android colours itself. */
export const messageIcon = svg('0 0 100 100', mark);

export const splash = svg(
  '0 0 1000 1000',
  `<path fill="#088bcf" d="M0 0h1000v1000H0z"/><g transform="translate(370 370) scale(2.6)">${mark}</g>`,
);

/** The name in the typeface Inter, which must be installed to draw it again. */
export const wordmark = svg(
  '0 0 268 64',
  `<text x="134" y="47" text-anchor="middle" font-family="Inter Display" font-size="50"
    font-weight="600" letter-spacing="-1" fill="#16202b">Lustre<tspan fill="${BLUE}">Link</tspan></text>`,
);

/** A scene of 240 by 180, on a soft ground that all of them share. */
const scene = content =>
  svg(
    '0 0 240 180',
    `<ellipse cx="120" cy="92" rx="104" ry="74" fill="#e3ecf4"/>
     <g fill="none" stroke-width="5" stroke-linecap="round" stroke-linejoin="round">${content}</g>`,
  );

const line = (d, colour = BLUE) => `<path d="${d}" stroke="${colour}"/>`;
const paper = (d, colour = GREY) => `<path d="${d}" fill="#fff" stroke="${colour}"/>`;

/** A cut stone, seen from the side, 60 wide. */
const gem = (x, y, colour = BLUE, size = 1) =>
  `<g transform="translate(${x} ${y}) scale(${size})" stroke="${colour}">
    <path fill="#fff" d="M-18-24h36L30-8 0 28-30-8Z"/><path d="M-30-8h60M-18-24-9-8 0 28 9-8 18-24"/></g>`;

const sheet = paper('M74 34a8 8 0 0 1 8-8h76a8 8 0 0 1 8 8v112a8 8 0 0 1-8 8H82a8 8 0 0 1-8-8Z');

const rows = [56, 90, 124]
  .map(
    y => `<rect x="88" y="${y - 11}" width="22" height="22" rx="5" stroke="${GREY}" stroke-width="4"
      stroke-dasharray="5 7"/>${line(`M122 ${y - 4}h30M122 ${y + 6}h18`, '#d3dee8')}`,
  )
  .join('');

const badge = (x, y, d, colour = BLUE) =>
  `<circle cx="${x}" cy="${y}" r="20" fill="${colour}" stroke="#e3ecf4"/>${line(d, '#fff')}`;

const phone = head =>
  `${paper('M82 34a14 14 0 0 1 14-14h48a14 14 0 0 1 14 14v112a14 14 0 0 1-14 14H96a14 14 0 0 1-14-14Z')}
   ${head}${line('M120 62v48M102 94l18 18 18-18')}${line('M102 134h36', GREY)}`;

export const scenes = {
  noInternet: scene(
    `${line('M58 74a90 90 0 0 1 124 0M78 97a60 60 0 0 1 84 0', GREY)}${gem(120, 128, BLUE, 0.62)}
     ${badge(166, 120, 'M159 113l14 14M173 113l-14 14', '#c2333f')}${glint(56, 128, 8)}`,
  ),
  invalid: scene(
    `${paper('M120 24c16 12 34 17 52 18v42c0 34-22 56-52 70-30-14-52-36-52-70V42c18-1 36-6 52-18Z')}
     ${line('M120 62v36M120 116v.1')}${glint(196, 52, 10)}${glint(48, 116, 7)}`,
  ),
  emptyCart: scene(
    `${line('M98 70V56a22 22 0 0 1 44 0v14', GREY)}
     ${paper('M78 62h84a6 6 0 0 1 6 5l8 77a8 8 0 0 1-8 9H72a8 8 0 0 1-8-9l8-77a6 6 0 0 1 6-5Z')}
     <circle cx="120" cy="110" r="21" stroke="${BLUE}" stroke-dasharray="8 8.5"/>
     ${glint(194, 56, 10)}${glint(48, 92, 7)}`,
  ),
  noReminder: scene(
    `${paper('M120 30c-27 0-42 20-42 46 0 30-10 36-14 44-2 5 1 9 6 9h100c5 0 8-4 6-9-4-8-14-14-14-44 0-26-15-46-42-46Z')}
     ${line('M104 129a16 16 0 0 0 32 0', GREY)}${line('M104 86l12 12 22-24')}${glint(190, 56, 10)}${glint(50, 74, 7)}`,
  ),
  emptyList: scene(
    `${sheet}${rows}${badge(166, 146, 'M166 137v18M157 146h18')}${glint(196, 58, 9)}`,
  ),
  stockCheck: scene(
    `${sheet}${[56, 90, 124]
      .map(
        (y, i) =>
          `${gem(99, y, BLUE, 0.38)}${line(`M122 ${y}h14`, '#d3dee8')}${
            i < 2 ? line(`M144 ${y}l4 5 8-10`, '#15803d') : ''
          }`,
      )
      .join('')}${line('M46 46V34h12M194 34h-12M46 134v12h12M194 134v12h-12', GREY)}`,
  ),
  updateAndroid: scene(
    `${phone(`<circle cx="120" cy="36" r="2" stroke="${GREY}" stroke-width="4"/>`)}${glint(186, 58, 10)}${glint(54, 112, 7)}`,
  ),
  updateIos: scene(`${phone(line('M110 36h20', GREY))}${glint(186, 58, 10)}${glint(54, 112, 7)}`),
  password: scene(
    `${line('M94 82V60a26 26 0 0 1 52 0v22', GREY)}
     ${paper('M76 92a10 10 0 0 1 10-10h68a10 10 0 0 1 10 10v48a10 10 0 0 1-10 10H86a10 10 0 0 1-10-10Z')}
     ${gem(120, 115, BLUE, 0.6)}${glint(190, 66, 10)}${glint(50, 104, 7)}`,
  ),
  nothingFound: scene(
    `${line('M146 116l32 32')}<circle cx="114" cy="84" r="44" fill="#fff" stroke="${GREY}"/>
     ${gem(114, 86, '#cfdbe6', 0.8)}${glint(186, 56, 10)}${glint(52, 128, 7)}`,
  ),
  success: scene(
    `<circle cx="120" cy="90" r="46" fill="#fff" stroke="#15803d"/>${line('M100 92l14 14 28-30', '#15803d')}
     ${glint(188, 48, 11)}${glint(52, 62, 8)}${glint(180, 138, 7)}`,
  ),
};

/** Stands in for a photograph: quiet, square. */
export const noPhotograph = svg(
  '0 0 120 120',
  `<path fill="#edf1f5" d="M0 0h120v120H0z"/>
   <g fill="none" stroke-width="3" stroke-linejoin="round">${gem(60, 59, '#b4c2cf', 0.85).replaceAll('#fff', '#f7f9fb')}</g>`,
);

/** Stands in for a photograph that is on its way. */
export const photographComing = svg(
  '0 0 120 120',
  `<g fill="none" stroke-width="3" stroke-linejoin="round">${gem(60, 59, '#8fa1b2', 0.85)}</g>`,
);
