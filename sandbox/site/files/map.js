// The restaurants at their real positions, on a map that the sandbox draws.
const board = document.querySelector('#board');
const cards = [...document.querySelectorAll('.card')];
const pins = document.querySelector('#pins');
const query = new URLSearchParams(window.location.search);
const SMALLEST = 3;
const LARGEST = 17;

/**
 * Web Mercator on a square with sides of 1. Latitude 0 and longitude 0 lie at (0.5, 0.5), x grows
 * to the east and y to the south. Positions on this page are kept in these units, and only
 * `toScreen` turns them into pixels.
 */
const project = (lat, lng) => {
  const sine = Math.sin((lat * Math.PI) / 180);
  return { x: lng / 360 + 0.5, y: 0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI) };
};
const places = cards.map((card) => ({ card, ...project(Number(card.dataset.lat), Number(card.dataset.lng)) }));
/**
 * Without a position in the address, the map starts at the first card's restaurant.
 */
const here = query.has('lat') ? project(Number(query.get('lat')), Number(query.get('lng'))) : { ...places[0] };
/**
 * Stays null until a real position is known. The first restaurant only centres the map and gets no
 * dot.
 */
let person = query.has('lat') ? here : null;
let view = { x: here.x, y: here.y, zoom: 12.6 };
let chosen = null;

/**
 * The width of the whole world in pixels: 256 at zoom 0, and twice as much with each further step.
 */
const scale = () => 256 * 2 ** view.zoom;
/**
 * The view's own position falls on the middle of the board.
 */
const toScreen = ({ x, y }) => ({
  left: (x - view.x) * scale() + board.clientWidth / 2,
  top: (y - view.y) * scale() + board.clientHeight / 2,
});

/** The map is a picture twice as large as the window, so that it can be moved before the next one is there. */
const ground = document.querySelector('#ground');
/** The view that this picture shows. */
let pictured = null;
let waiting;

/**
 * The reverse of `project`, needed because the server takes the centre of the picture in degrees.
 */
const toDegrees = ({ x, y }) => ({
  lat: 90 - (360 / Math.PI) * Math.atan(Math.exp((y - 0.5) * 2 * Math.PI)),
  lng: (x - 0.5) * 360,
});

function fetchGround() {
  // A copy, because the view may move on while the picture loads. It becomes `pictured`, which
  // tells `moveGround` what the picture really shows.
  const wanted = { ...view, width: board.clientWidth * 2, height: board.clientHeight * 2 };
  const { lat, lng } = toDegrees(wanted);
  const picture = new Image();
  picture.src = `/media/map?${new URLSearchParams({ lat, lng, zoom: wanted.zoom, width: wanted.width, height: wanted.height })}`;
  // The old picture stays in place until the new one is decoded, so the ground does not flash. If
  // loading fails, the old one simply remains.
  picture.decode().then(
    () => {
      pictured = wanted;
      ground.src = picture.src;
      moveGround();
    },
    () => {},
  );
}

function moveGround() {
  if (!pictured) return;
  const { left, top } = toScreen(pictured);
  // A picture taken at zoom 12 appears at twice its size when the view is at 13, until a sharper
  // one arrives.
  const size = 2 ** (view.zoom - pictured.zoom);
  // Moves the picture's middle to where its centre belongs now. This relies on CSS scaling an
  // element around its middle, as it does by default.
  ground.style.transform = `translate(${left - pictured.width / 2}px, ${top - pictured.height / 2}px) scale(${size})`;
}

function drawGround() {
  moveGround();
  clearTimeout(waiting);
  // The first picture is fetched without a delay. Later ones wait for 120 ms without movement, so
  // that dragging does not request one for each step.
  waiting = setTimeout(fetchGround, pictured ? 120 : 0);
}

/**
 * Needs the pins to exist, so the loop that creates them has to run before the first call.
 */
function draw() {
  drawGround();
  for (const place of places) {
    const { left, top } = toScreen(place);
    place.pin.style.transform = `translate(${left}px, ${top}px)`;
    place.pin.setAttribute('aria-pressed', String(place === chosen));
  }
  const dot = document.querySelector('#person');
  dot.hidden = !person;
  if (person) dot.style.transform = `translate(${toScreen(person).left}px, ${toScreen(person).top}px)`;
}

function choose(place) {
  chosen = place;
  place.card.scrollIntoView({ inline: 'center', block: 'nearest', behavior: 'smooth' });
  draw();
}

function zoomBy(steps, around = { x: board.clientWidth / 2, y: board.clientHeight / 2 }) {
  const before = scale();
  view.zoom = Math.min(LARGEST, Math.max(SMALLEST, view.zoom + steps));
  // Keeps the point under `around` where it is. If the scale goes from 1000 to 2000, a point 100
  // pixels right of the middle would drift from 0.1 to 0.05 units away, so the view moves by the
  // missing 0.05. At a zoom limit the scale stays the same and the shift is 0.
  const shift = 1 / before - 1 / scale();
  view.x += (around.x - board.clientWidth / 2) * shift;
  view.y += (around.y - board.clientHeight / 2) * shift;
  draw();
}

/**
 * Orders the cards by distance from the middle of the view, which need not be the person.
 * Appending a card that is already on the page moves it.
 */
function sortByDistance() {
  const distance = (place) => Math.hypot(place.x - view.x, place.y - view.y);
  places.sort((one, other) => distance(one) - distance(other));
  for (const { card } of places) card.parentElement.append(card);
  places[0].card.parentElement.scrollTo({ left: 0 });
}

for (const place of places) {
  place.pin = document.createElement('button');
  place.pin.setAttribute('aria-label', place.card.querySelector('b').textContent);
  place.pin.addEventListener('click', () => choose(place));
  pins.append(place.pin);
}

/**
 * The last position of each pointer that is down, by its id.
 */
const fingers = new Map();
/**
 * The distance between the first two fingers, or 0 with fewer, which means that there is no pinch.
 */
const spread = () => {
  const [first, second] = [...fingers.values()];
  return second ? Math.hypot(first.x - second.x, first.y - second.y) : 0;
};
board.addEventListener('pointerdown', (event) => {
  // Keeps the moves coming to the board when the finger slides off it.
  board.setPointerCapture(event.pointerId);
  fingers.set(event.pointerId, { x: event.clientX, y: event.clientY });
});
board.addEventListener('pointermove', (event) => {
  const before = fingers.get(event.pointerId);
  // A mouse also reports moves without a pressed button. Those are ignored.
  if (!before) return;
  const spreadBefore = spread();
  const now = { x: event.clientX, y: event.clientY };
  fingers.set(event.pointerId, now);
  // Each finger reports its own moves, so each counts for its share: two fingers that both move 10
  // pixels drag the map by 10, not 20.
  view.x -= (now.x - before.x) / fingers.size / scale();
  view.y -= (now.y - before.y) / fingers.size / scale();
  // Fingers that go from 100 to 200 pixels apart zoom in by one step, which doubles the scale as
  // well.
  if (spreadBefore) zoomBy(Math.log2(spread() / spreadBefore), now);
  else draw();
});
for (const end of ['pointerup', 'pointercancel'])
  board.addEventListener(end, ({ pointerId }) => fingers.delete(pointerId));
// Browsers may treat wheel listeners as passive, and `preventDefault` would then have no effect.
board.addEventListener(
  'wheel',
  (event) => {
    event.preventDefault();
    zoomBy(-event.deltaY / 300, { x: event.clientX, y: event.clientY });
  },
  { passive: false },
);

document.querySelector('#closer').addEventListener('click', () => zoomBy(1));
document.querySelector('#farther').addEventListener('click', () => zoomBy(-1));
document
  .querySelector('#locate')
  .addEventListener('click', () => window.ReactNativeWebView?.postMessage(JSON.stringify('getCurrentLocation')));
window.addEventListener('message', ({ data }) => {
  if (typeof data !== 'string' || !data.startsWith('{')) return;
  const { lat, lng } = JSON.parse(data);
  person = project(Number(lat), Number(lng));
  // Moves to the person but keeps the zoom. The sorting below uses this new centre.
  view = { ...view, ...person };
  sortByDistance();
  draw();
});
window.addEventListener('resize', draw);

sortByDistance();
draw();
if (!person) window.ReactNativeWebView?.postMessage(JSON.stringify('getCurrentLocationOnLoad'));
window.ReactNativeWebView?.postMessage('SUCCESS');
