// The marketplace. Its listings appear a moment after the page, as on a slow site.
const chips = [...document.querySelectorAll('.chips button')];
const cards = [...document.querySelectorAll('.card')];

/**
 * Filters only the cards on the page. "all" is no card's category but stands for showing
 * everything.
 */
function choose(category) {
  for (const chip of chips) chip.setAttribute('aria-pressed', String(chip.value === category));
  for (const card of cards) card.hidden = category !== 'all' && card.dataset.category !== category;
  document.querySelector('.empty').hidden = cards.some((card) => !card.hidden);
}

for (const chip of chips) {
  chip.addEventListener('click', () => {
    choose(chip.value);
    // Replaces any category already in the address, so that it survives a reload along with the
    // query.
    const folder = window.location.pathname.replace(/(\/marketplace).*/, '$1');
    window.history.replaceState(null, '', `${folder}/${chip.value}${window.location.search}`);
    window.scrollTo({ top: 0 });
  });
}

// The app hears of success only once the listings are visible and the category from the body is
// applied.
setTimeout(() => {
  document.body.classList.remove('waiting');
  choose(document.body.dataset.category);
  window.ReactNativeWebView?.postMessage('SUCCESS');
}, 400);
