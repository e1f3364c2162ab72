import { linkTable, pathSynonyms, siteSections, type ScreenLink } from './linkTable';

/** How Android's manifest names the pages of a web site: by a path, or by the beginning of one. */
type ClaimedPath = { path: string } | { pathPrefix: string };

/** Every path that the table names, with its aliases. */
const pathsIn = (links: object): string[] =>
  Object.values(links).flatMap((link: string | ScreenLink | { screens: object }) => {
    if (typeof link === 'string') return link;
    return 'screens' in link ? pathsIn(link.screens) : [link.path, ...(link.alias ?? [])];
  });

/** A path, and any others under which the site has the same page. */
const withSynonyms = (path: string): string[] => [
  path,
  ...Object.entries(pathSynonyms).flatMap(([siteStart, tableStart]) =>
    path.startsWith(tableStart) ? siteStart + path.slice(tableStart.length) : [],
  ),
];

/** The manifest knows no params, so a path is claimed up to its first param. */
function claimed(path: string): ClaimedPath[] {
  const [start = '', param] = path.split(':');
  if (param === undefined) return [{ path }];
  const isOptional = path.endsWith('?');
  return [...(isOptional ? [{ path: start.slice(0, -1) }] : []), { pathPrefix: start }];
}

/**
 * The pages of the web site that open the app on Android; all others open in the browser. The front page is among them,
 * since the payment service sends sellers back to it.
 */
export function claimedPaths(): ClaimedPath[] {
  const table = pathsIn(linkTable.screens).flatMap((path) => withSynonyms(`/${path}`));
  const sections = siteSections.map((section) => `/${section}`);
  const paths = ['/', ...table, ...sections, '/explore/:section'].flatMap(claimed);
  return [...new Map(paths.map((path) => [JSON.stringify(path), path])).values()];
}
