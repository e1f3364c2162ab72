/*
 * Registers the public pages of single records. A finder looks up a record and reduces it to a
 * RecordPage, which showPage draws, or answers with a 404 page if there is none. The general route
 * at the end picks the finder by the first part of the path; stores, shops and places have routes
 * of their own, which put the RecordPage together themselves.
 */
import { html } from 'hono/html';

import type { SandboxApp, SandboxContext } from '../frame/viewer';
import { pictureAddress } from '../media/drawPicture';
import type { World } from '../world/World';
import { markdownToHtml } from './markdownToHtml';
import { errorPage, type Markup, readingPage, sandboxPath } from './sitePage';

interface RecordPage {
  title: string;
  picture?: string;
  /** A line below the title. */
  about?: string;
  /**
   * A string is escaped and put into one paragraph. Markup is inserted as it is, so Markdown has
   * to be converted by the finder.
   */
  text?: Markup | string;
}

/**
 * Returning undefined leads to the 404 page. The id is a name or a whole slug for some kinds, as
 * the general route decides.
 */
type Finder = (world: World, id: string) => RecordPage | undefined;

/**
 * A member who is not found leaves a bare "@".
 */
const authorOf = ({ people }: World, id: string): string => `@${people.get(id)?.username ?? ''}`;

/**
 * Shared by reviews, posts and listings. The title is that of the sale, else the dish, else the
 * product, else "A post". Deleted rows count as not found.
 */
const review: Finder = (world, id) => {
  const row = world.reviews.at(id);
  if (!row || row.status === 'deleted') return undefined;
  const subject = world.dishes.get(row.dish)?.name ?? world.products.get(row.product)?.name;
  return {
    title: row.sales?.title ?? subject ?? 'A post',
    picture: world.pictures.pick(row.images)[0]?.path,
    about: authorOf(world, row.user),
    text: row.text,
  };
};

/** The pages to which shared links lead, by the first part of their paths. */
const finders: Record<string, Finder> = {
  articles: (world, slug) => {
    const row = world.articles.find((article) => article.slug === slug);
    return (
      row && {
        title: row.title,
        picture: row.image,
        about: authorOf(world, row.author),
        text: markdownToHtml(row.tempContent),
      }
    );
  },
  brands: ({ brands }, id) => {
    const row = brands.at(id);
    return row && { title: row.name, picture: row.image, text: row.description };
  },
  collections: (world, id) => {
    const row = world.collections.at(id);
    return row && { title: row.name, picture: row.image, about: authorOf(world, row.user), text: row.description };
  },
  // Names only the first of the dish's restaurants below the title.
  dishes: ({ dishes, restaurants }, id) => {
    const row = dishes.at(id);
    return (
      row && {
        title: row.name,
        picture: row.image,
        about: restaurants.get(row.restaurants[0])?.name,
        text: row.description,
      }
    );
  },
  products: ({ products, brands }, id) => {
    const row = products.at(id);
    return row && { title: row.name, picture: row.image, about: brands.get(row.brand)?.name, text: row.description };
  },
  restaurants: ({ restaurants }, id) => {
    const row = restaurants.at(id);
    return row && { title: row.name, picture: row.image, text: row.formatted_address };
  },
  // Gives a page for any name: a tag without a record keeps its title and just lacks the picture.
  hashtags: ({ hashtags }, name) => ({ title: `#${name}`, picture: hashtags.find((tag) => tag.name === name)?.image }),
  reviews: review,
  posts: review,
  listings: review,
  users: ({ people }, username) => {
    const row = people.find((person) => person.username === username);
    return row && { title: row.name, picture: row.avatar, about: `@${row.username}`, text: row.description };
  },
};

function showPage(c: SandboxContext, page: RecordPage | undefined) {
  if (!page) return errorPage(c, 404);
  const { title, picture, about, text } = page;
  return readingPage(
    c,
    title,
    html`${about && html`<p class="about">${about}</p>`}
    ${picture && html`<img class="cover" src="${sandboxPath(picture)}" alt="" />`}
    ${typeof text === 'string' ? html`<p>${text}</p>` : text}`,
  );
}

/** The public pages of records. Also plays the web sites of shops and restaurants, which are not the product's. */
export function registerRecordPages(app: SandboxApp, world: World): void {
  app.get('/site/users/:name/store', (c) => {
    const row = world.people.find(({ username }) => username === c.req.param('name'));
    // A member without a store still gets a page, titled with the member's own name; only an
    // unknown user name gives 404.
    const { name, backdrop, story } = row?.store ?? {};
    return showPage(
      c,
      row && { title: name ?? `${row.name}’s store`, picture: backdrop, about: `@${row.username}`, text: story },
    );
  });
  // Needs no record, as the texts come from the path: "Green_Bowl/Oat_Milk" gives the title "Oat
  // Milk" above "Green Bowl". Without a product the brand is the title and the line below is left
  // out.
  app.get('/site/shops/:brand/:product?', (c) => {
    const { brand, product } = c.req.param();
    const nameOf = (part: string) => part.replaceAll('_', ' ');
    return showPage(c, {
      title: nameOf(product ?? brand),
      picture: pictureAddress('market', brand),
      about: product && nameOf(brand),
      text: 'Open every day except Monday.',
    });
  });
  app.get('/site/places/:name', (c) => {
    const row = world.restaurants.find(({ name }) => name === c.req.param('name'));
    return showPage(
      c,
      row && {
        title: row.name,
        picture: row.banner ?? row.image,
        about: row.formatted_address,
        text: 'Come in, sit down, and let us cook.',
      },
    );
  });
  // Kinds without a finder go on to the next route, since other pages, such as the policies, have
  // paths of the same form.
  app.get('/site/:kind/:slug', (c, next) => {
    const { kind, slug } = c.req.param();
    const find = Object.hasOwn(finders, kind) ? finders[kind] : undefined;
    // Most slugs end in the record's id. Names and titles have none, and may contain a "-" themselves.
    const isNamed = ['articles', 'hashtags', 'users'].includes(kind);
    // "green-bowl-r12" gives "r12". Without a "-" lastIndexOf returns -1, so the slice starts at 0
    // and keeps the whole slug. An id must therefore contain no "-" itself.
    return find ? showPage(c, find(world, isNamed ? slug : slug.slice(slug.lastIndexOf('-') + 1))) : next();
  });
}
