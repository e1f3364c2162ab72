import { randomUUID } from 'node:crypto';

import { ChatLines } from '../chat/ChatLines';
import { Clock } from './clock';
import { Phones } from './Phones';
import type { Brand, Category, Dish, Hashtag, Interest, Outlet, Product, Restaurant, Retailer } from './rows/catalogue';
import type { ChatChannel, ChatDevice, ChatMessage, ChatMute } from './rows/chat';
import type { DiaryEntry, Partner, Redemption } from './rows/giving';
import type { Order } from './rows/orders';
import type { Account, Mail, Notification, Person } from './rows/people';
import type { Article, Collection, Comment, Picture, Review } from './rows/posts';
import { Table } from './Table';

/**
 * Everything that one sandbox knows. A row names other rows by their ids and holds no count, no average and no copy:
 * those are worked out when an answer is written (see `records/`), so that a change shows in the very next answer.
 * Times are ISO texts. Addresses on the sandbox itself begin with "sandbox://". When an answer is sent, the host that
 * the client uses takes its place.
 */
export class World {
  readonly clock = new Clock();

  readonly accounts = new Table<Account>((account) => account.email);
  readonly people = new Table<Person>((person) => person.username);

  readonly categories = new Table<Category>((category) => category.title);
  readonly restaurants = new Table<Restaurant>((restaurant) => restaurant.name);
  readonly dishes = new Table<Dish>((dish) => dish.name);
  readonly brands = new Table<Brand>((brand) => brand.name);
  readonly products = new Table<Product>((product) => product.name);
  readonly retailers = new Table<Retailer>((retailer) => retailer.name);
  readonly outlets = new Table<Outlet>((outlet) => outlet.name);
  readonly hashtags = new Table<Hashtag>((hashtag) => hashtag.name);
  readonly interests = new Table<Interest>((interest) => interest.normalizedName);

  readonly pictures = new Table<Picture>((picture) => picture.path);
  readonly reviews = new Table<Review>();
  readonly comments = new Table<Comment>((comment) => comment.text);
  readonly collections = new Table<Collection>((collection) => collection.name);
  readonly articles = new Table<Article>((article) => article.slug);

  readonly partners = new Table<Partner>((partner) => partner.name);
  readonly redemptions = new Table<Redemption>();
  readonly orders = new Table<Order>();
  readonly diaryEntries = new Table<DiaryEntry>();
  readonly notifications = new Table<Notification>();
  readonly mails = new Table<Mail>((mail) => mail.to);

  readonly phones = new Phones();

  /** What the chat service keeps, and the clients that are listening to it. */
  readonly chat = {
    channels: new Table<ChatChannel>((channel) => channel.name),
    messages: new Table<ChatMessage>((message) => message.text),
    mutes: new Table<ChatMute>(),
    devices: new Table<ChatDevice>(),
    lines: new ChatLines(),
    /** Whether members whose app is closed answer by themselves. */
    hasAutomaticReplies: false,
  };

  /** Files that were sent to the outside services, and the upload addresses that are still unused. */
  readonly uploads = { files: new Map<string, Blob>(), tickets: new Set<string>() };

  /** English translations of members' texts, by the original text. */
  readonly translations = new Map<string, string>();

  /** Reports of the app, as they were sent. No answer uses them. */
  readonly reports = {
    exceptions: [] as unknown[],
    signals: [] as unknown[],
    impressions: [] as unknown[],
    locations: [] as unknown[],
  };

  /** What members have told the moderators, the latest last. */
  readonly complaints: Record<string, unknown>[] = [];

  /** Feature flags. Those for a single user have names such as "{user key}:{flag}". */
  readonly flags: Record<string, boolean> = {};

  /** Where links on the web site open the app in a browser; empty if the sandbox serves the app itself. */
  appAddress = '';

  /** Where the IP service believes the phone to be. */
  ipLocation = {
    ip: '203.0.113.7',
    city: 'Singapore',
    region: 'Singapore',
    country: 'SG',
    loc: '1.2897,103.8501',
    timezone: 'Asia/Singapore',
  };

  readonly signIn = {
    /** Seconds until an ID token runs out. */
    tokenLifetime: 3600,
    /** Whether the service hides which email addresses have an account. */
    hidesKnownAddresses: false,
    /** The accounts of requested password resets, by the code in the mail. Each code works once. */
    resets: new Map<string, string>(),
  };

  /** An id for a record that is created while the sandbox runs. */
  newId = (): string => randomUUID().replaceAll('-', '').slice(0, 24);
}
