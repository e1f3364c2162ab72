// The explore page: a row for each section, or a single section as a grid. The search covers all of them.
const chips = [...document.querySelectorAll('.chips button')];
const search = document.querySelector('input');
/**
 * Does nothing when the page is open outside the app, where no bridge exists.
 */
const tell = (message) => window.ReactNativeWebView?.postMessage(message);
/**
 * The chips themselves hold the choice, in `aria-pressed`. One of them must stay pressed, or this
 * throws.
 */
const chosen = () => chips.find((chip) => chip.getAttribute('aria-pressed') === 'true').value;
/**
 * Splits accented letters into letter and accent and drops the accent, so that "creme" finds
 * "Crème".
 */
const plain = (text) =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase();
/**
 * The person's position in degrees, or null until the address or the app provides one.
 */
let here = null;

/** The original text of each card. The distance replaces a part of it later. */
const texts = new WeakMap();
const textOf = (card) => {
  if (!texts.has(card)) texts.set(card, plain(card.textContent));
  return texts.get(card);
};

/** Filters the cards that are on the page already. */
function show() {
  // With an empty search there are no words, and `every` then accepts all cards.
  const words = plain(search.value).split(/\s+/).filter(Boolean);
  let found = 0;
  for (const section of document.querySelectorAll('section')) {
    let shown = 0;
    for (const card of section.querySelectorAll('.card')) {
      card.hidden = !words.every((word) => textOf(card).includes(word));
      if (!card.hidden) shown += 1;
    }
    section.hidden = shown === 0 || !['all', section.id].includes(chosen());
    section.lastElementChild.className = chosen() === 'all' ? 'row' : 'grid';
    // Matches in a section that is not chosen do not count, so the note about finding nothing can
    // appear although other sections have some.
    if (!section.hidden) found += shown;
  }
  document.querySelector('.empty').hidden = found > 0;
}

let latestRequest = 0;

/** Fetches more matching cards. Without an answer, the page stays as it is. */
async function showMore() {
  latestRequest += 1;
  const request = latestRequest;
  // The path names the chosen section, so the server answers with its higher limit for that one.
  const address = new URL(window.location.href);
  address.searchParams.set('q', search.value);
  const answer = await fetch(address).catch(() => null);
  const text = answer?.ok ? await answer.text() : '';
  // An answer that was overtaken by a newer request is dropped. Otherwise, a slow answer for "so"
  // could replace the cards for "soup".
  if (!text || request !== latestRequest) return;
  const page = new DOMParser().parseFromString(text, 'text/html');
  const more = new Map([...page.querySelectorAll('section')].map((section) => [section.id, section]));
  for (const section of document.querySelectorAll('section')) {
    // The server sends each section even when it has no cards, so the lookup by id finds a partner
    // for each one here.
    section.lastElementChild.replaceChildren(...more.get(section.id).lastElementChild.children);
  }
  // Has to come before the sorting, because it stores the text of the new cards before distances
  // are written into them.
  show();
  sortByDistance();
}

function choose(section) {
  for (const chip of chips) chip.setAttribute('aria-pressed', String(chip.value === section));
  // Cuts off what follows "/explore", so that "/explore/dishes" becomes "/explore/brands" and not
  // "/explore/dishes/brands".
  const folder = window.location.pathname.replace(/(\/explore).*/, '$1');
  // Must happen before `showMore`, which builds its request from the current address.
  window.history.replaceState(null, '', `${folder}/${section}${window.location.search}`);
  show();
  if (section !== 'all') showMore();
  window.scrollTo({ top: 0 });
  chips.find((chip) => chip.value === section)?.scrollIntoView({ inline: 'center', block: 'nearest' });
}

/** Sorts the restaurants by distance, and shows how far away they are. Those without a position come last. */
function sortByDistance() {
  if (!here) return;
  const places = [...document.querySelectorAll('#restaurants .card')].map((card) => {
    // An empty attribute would become 0, a place on the equator. NaN marks the position as unknown
    // instead.
    const north = Number(card.dataset.lat || NaN) - here.lat;
    // Degrees of longitude get shorter away from the equator: at 60° north, one is half as long as
    // a degree of latitude.
    const east = (Number(card.dataset.lng) - here.lng) * Math.cos((here.lat * Math.PI) / 180);
    // A degree of latitude is about 111.2 km, so 0.01 degrees to the north are about 1.1 km.
    // Treating the ground as flat is close enough within a city.
    return { card, kilometres: Math.hypot(north, east) * 111.2 };
  });
  // Two unknown distances give Infinity minus Infinity, which is NaN. The final 0 turns that into
  // a tie.
  places.sort((one, other) => (one.kilometres || Infinity) - (other.kilometres || Infinity) || 0);
  for (const { card, kilometres } of places) {
    if (kilometres) {
      const distance = kilometres.toLocaleString(document.documentElement.lang, {
        maximumFractionDigits: kilometres < 10 ? 1 : 0,
      });
      // Built from `data-place` and not from the text shown, so that sorting again replaces the
      // old distance.
      card.querySelector('small').textContent = `${distance} km · ${card.dataset.place}`;
    }
    card.parentElement.append(card);
  }
}

function goTo(lat, lng) {
  here = { lat: Number(lat), lng: Number(lng) };
  sortByDistance();
}

let typing;
for (const chip of chips) chip.addEventListener('click', () => choose(chip.value));
search.addEventListener('input', () => {
  show();
  clearTimeout(typing);
  // The cards at hand are filtered at once, but the server is asked only after a pause of 250 ms
  // in typing.
  typing = setTimeout(showMore, 250);
});
document.querySelector('.near').addEventListener('click', () => tell(JSON.stringify('getCurrentLocation')));
// The app sends either the name of a command or a position as JSON, such as
// {"lat":48.9,"lng":2.3}.
window.addEventListener('message', ({ data }) => {
  if (data === 'resetHorizontalChips' || data === 'resetHorizontalChipsOnBackPress') choose('all');
  else if (typeof data === 'string' && data.startsWith('{')) {
    const { lat, lng } = JSON.parse(data);
    goTo(lat, lng);
  }
});

// Runs before any sorting by distance, so that the search keeps the original texts.
show();
const query = new URLSearchParams(window.location.search);
if (query.has('lat')) goTo(query.get('lat'), query.get('lng'));
else tell(JSON.stringify('getCurrentLocationOnLoad'));
tell('SUCCESS');
