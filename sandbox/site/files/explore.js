// The explore page: one row for each section, or one section alone; a search through all of it.
const chips = [...document.querySelectorAll('.chips button')];
const sections = [...document.querySelectorAll('section')];
const search = document.querySelector('input');
const tell = (message) => window.ReactNativeWebView?.postMessage(message);

function show() {
  const chosen = chips.find((chip) => chip.getAttribute('aria-pressed') === 'true').value;
  const words = search.value.toLowerCase().split(/\s+/).filter(Boolean);
  let found = 0;
  for (const section of sections) {
    let shown = 0;
    for (const card of section.querySelectorAll('.card')) {
      const text = card.textContent.toLowerCase();
      card.hidden = !words.every((word) => text.includes(word));
      if (!card.hidden) shown += 1;
    }
    section.hidden = shown === 0 || !['all', section.id].includes(chosen);
    section.lastElementChild.className = chosen === 'all' ? 'row' : 'grid';
    if (!section.hidden) found += shown;
  }
  document.querySelector('.empty').hidden = found > 0;
}

function choose(section) {
  for (const chip of chips) chip.setAttribute('aria-pressed', String(chip.value === section));
  const folder = window.location.pathname.replace(/(\/explore).*/, '$1');
  window.history.replaceState(null, '', `${folder}/${section}${window.location.search}`);
  show();
  window.scrollTo({ top: 0 });
  chips.find((chip) => chip.value === section)?.scrollIntoView({ inline: 'center', block: 'nearest' });
}

/** Puts what is near first and says how near it is. */
function sortByDistance({ lat, lng }) {
  const places = [...document.querySelectorAll('#restaurants .card')].map((card) => {
    const north = Number(card.dataset.lat) - lat;
    const east = (Number(card.dataset.lng) - lng) * Math.cos((lat * Math.PI) / 180);
    return { card, kilometres: Math.hypot(north, east) * 111.2 };
  });
  places.sort((one, other) => one.kilometres - other.kilometres);
  for (const { card, kilometres } of places) {
    const distance = kilometres.toLocaleString(document.documentElement.lang, { maximumFractionDigits: kilometres < 10 ? 1 : 0 });
    card.querySelector('small').textContent = `${distance} km · ${card.dataset.place}`;
    card.parentElement.append(card);
  }
}

for (const chip of chips) chip.addEventListener('click', () => choose(chip.value));
search.addEventListener('input', show);
document.querySelector('.near').addEventListener('click', () => tell(JSON.stringify('getCurrentLocation')));
window.addEventListener('message', ({ data }) => {
  if (data === 'resetHorizontalChips' || data === 'resetHorizontalChipsOnBackPress') choose('all');
  else if (typeof data === 'string' && data.startsWith('{')) {
    const { lat, lng } = JSON.parse(data);
    sortByDistance({ lat: Number(lat), lng: Number(lng) });
  }
});

show();
const here = new URLSearchParams(window.location.search);
if (here.has('lat')) sortByDistance({ lat: Number(here.get('lat')), lng: Number(here.get('lng')) });
else tell(JSON.stringify('getCurrentLocationOnLoad'));
tell('SUCCESS');
