/** The shop's own sign, on a plate, since the app shows it on light and on dark ground. */
export const logo = `<svg xmlns="http://www.w3.org/2000/svg" width="360" height="96" viewBox="0 0 180 48">
  <defs>
    <linearGradient id="gold" x2="1" y2="1">
      <stop stop-color="#d9a441" /><stop offset="1" stop-color="#a5691c" />
    </linearGradient>
  </defs>
  <rect width="180" height="48" rx="10" fill="#fff" />
  <g fill="none" stroke="url(#gold)" stroke-width="1.8" stroke-linejoin="round">
    <path d="M14 19 20 12h12l6 7-12 17z" />
    <path d="M14 19h24M20 12l3 7 3 17 3-17 3-7" stroke-width="1.2" />
  </g>
  <text x="48" y="30" font-family="Georgia, 'Times New Roman', serif" font-size="19" fill="#2a2118" textLength="118">Amara &amp; Sons</text>
</svg>`;
