/**
 * Draws two scenes as SVG and turns them into data URLs, which load without a network. `svg` adds
 * the root element, so a drawing holds only shapes, on a canvas of 1080 by 1920 units, and later
 * shapes cover earlier ones. The encoding is needed because the # of a colour would otherwise
 * start the URL's fragment and cut the picture off.
 */
const svg = (drawing: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="1080" height="1920" viewBox="0 0 1080 1920">${drawing}</svg>`,
  )}`;

/**
 * One tip of the leaf lies at (x, y), the other 220 units away, turned clockwise by `turn` degrees
 * around the first. With (300, 860) and 20 degrees, the far tip is at about (507, 935).
 */
const leaf = (x: number, y: number, turn: number, colour: string) =>
  `<path transform="translate(${x} ${y}) rotate(${turn})" d="M0 0C60-70 170-70 220 0 170 70 60 70 0 0Z" fill="${colour}"/>`;

/** What the simulated cameras see: a lunch on the table, and the person who eats it. */
export const cameraScenes = {
  back: svg(
    `<rect width="1080" height="1920" fill="#b98b5e"/>${[260, 700, 1140, 1580]
      .map((y) => `<path d="M0 ${y}h1080" stroke="#a67a4e" stroke-width="10"/>`)
      .join('')}<circle cx="552" cy="976" r="430" fill="#0002"/><circle cx="540" cy="960" r="430" fill="#fffaf2"/>
      <circle cx="540" cy="960" r="350" fill="#f0e6d6"/>
      ${leaf(300, 860, 20, '#5e8c31')}${leaf(360, 740, -14, '#79a845')}${leaf(560, 720, 30, '#3f7a3a')}${leaf(330, 1040, -8, '#79a845')}
      <circle cx="650" cy="1040" r="130" fill="#f9642d"/><circle cx="650" cy="1040" r="96" fill="#ff8b62"/>
      <circle cx="430" cy="1120" r="74" fill="#f5c542"/><circle cx="700" cy="850" r="62" fill="#8e4585"/>
      <rect x="1010" y="640" width="26" height="640" rx="13" fill="#e0e0e0"/>`,
  ),
  front: svg(
    `<rect width="1080" height="1920" fill="#cfe3df"/><circle cx="860" cy="420" r="170" fill="#fbe3c8"/>
      <path d="M120 1920c20-420 190-600 420-600s400 180 420 600Z" fill="#f9642d"/>
      <path d="M450 1180h180v200a90 90 0 0 1-180 0Z" fill="#b97a56"/>
      <circle cx="540" cy="960" r="290" fill="#c98a63"/>
      <path d="M236 960c-40-390 140-470 310-470s340 90 300 470c-50-190-120-250-300-250s-260 60-310 250Z" fill="#3b2a24"/>
      <circle cx="440" cy="960" r="24" fill="#212121"/><circle cx="640" cy="960" r="24" fill="#212121"/>
      <path d="M440 1080q100 90 200 0" fill="none" stroke="#212121" stroke-width="18" stroke-linecap="round"/>`,
  ),
};
