/**
 * Polyfills `Intl.DisplayNames`, which phones lack, for the names of countries. The data is large, so it is loaded only
 * when somebody imports this module. The order matters: each import needs the ones before it.
 */

import '@formatjs/intl-getcanonicallocales/polyfill';
import '@formatjs/intl-locale/polyfill';

// The normal polyfill first checks whether it is needed, which takes longer than all the rest.
import '@formatjs/intl-displaynames/polyfill-force';
import '@formatjs/intl-displaynames/locale-data/en';
import '@formatjs/intl-displaynames/locale-data/es';
import '@formatjs/intl-displaynames/locale-data/fr';
import '@formatjs/intl-displaynames/locale-data/it';
import '@formatjs/intl-displaynames/locale-data/ja';
import '@formatjs/intl-displaynames/locale-data/pt';
import '@formatjs/intl-displaynames/locale-data/zh';
