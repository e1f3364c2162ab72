/** Browsers have all that phones lack; the toolkit needs some help with their keyboards. */
import './browser/pressByKey';
