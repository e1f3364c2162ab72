/**
 * The phones' engine knows no names of countries, which come as `Intl.DisplayNames`. They are large, so they wait until
 * somebody imports this. The order matters: each needs the ones before it.
 */

import '@formatjs/intl-getcanonicallocales/polyfill';
import '@formatjs/intl-locale/polyfill';

// Asking whether it is needed takes longer than all the rest.
import '@formatjs/intl-displaynames/polyfill-force';
import '@formatjs/intl-displaynames/locale-data/en';
import '@formatjs/intl-displaynames/locale-data/es';
import '@formatjs/intl-displaynames/locale-data/fr';
import '@formatjs/intl-displaynames/locale-data/it';
import '@formatjs/intl-displaynames/locale-data/ja';
import '@formatjs/intl-displaynames/locale-data/pt';
import '@formatjs/intl-displaynames/locale-data/zh';
