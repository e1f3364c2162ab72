/*
 * Holds the posts that offer something and works out their sales details. A row has the fields of
 * any review seed plus a few short ones about the sale. salesOf turns the latter into a price, a
 * status and four delivery options; option supplies the defaults of each, and domesticFee the
 * price of local delivery. Other seeds find some of these posts by title or category, so both act
 * as keys.
 */
import type { DeliveryOption, Price } from '@/state/records/marketplace';
import type { SalesDetails } from '@/state/records/review';

import type { Motif } from '../media/drawPicture';
import { perDollar } from '../world/rates';
import type { ReviewSeed } from './reviewSeed';

interface ListingSeed extends ReviewSeed {
  title: string;
  /**
   * A decimal string in the currency's main unit, such as '18.5'. Exactly '0' marks a campaign,
   * which salesOf treats differently; '0.0' would count as an ordinary price.
   */
  price: string;
  currency: string;
  /** "food", "homeGarden", "fashion", "booksArt", "beautyCare", "npo" or "zorvelaMerch". */
  category: string;
  pictures: [motif: Motif, name: string][];
  /**
   * Naming a place also switches off local delivery, which salesOf offers only where this is
   * missing.
   */
  pickup?: string;
  /** The price of delivery abroad, if the seller offers that. */
  abroad?: string;
  /** A way of delivery that the seller has added. */
  custom?: [title: string, price: string];
  isSold?: boolean;
  /**
   * Also turns on free local delivery, with a quantity of 3.
   */
  hasSeveral?: boolean;
}

/**
 * Newest first, from 4 to 590 hours ago. Notifications look up three of the titles, such as Noodle
 * soups, volume one, and addGiving picks Reef Watch's donation listing by the category npo, so
 * changing these means changing the lookups as well. Rows in another language carry an English
 * text beside their own.
 */
export const listings: ListingSeed[] = [
  { by: 'robin', hoursAgo: 4, title: 'Monstera cutting with roots', price: '8', currency: 'SGD', category: 'homeGarden', text: 'My monstera has outgrown the sofa. Healthy cutting with three leaves and good manners, in a reused pot. #preloved', pictures: [['plant', 'monstera']], pickup: 'Tiong Bahru Market, main gate', labels: ['localeconomy'], likes: 5, comments: [['mayalim', 'Does it like east-facing windows?', [['robin', 'It likes everything but cold feet.']]]] },
  { by: 'zorvela-merch', hoursAgo: 15, title: 'Plant power tee', price: '32', currency: 'SGD', category: 'fashion', text: 'Organic cotton, algae ink, six sizes. Ten per cent of every shirt goes to a cause that you choose.', pictures: [['shirt', 'plant-power'], ['shirt', 'plant-power-back']], hasSeveral: true, labels: ['ethicallymade'], likes: 6 },
  { by: 'mayalim', hoursAgo: 25, title: 'Noodle soups, volume one', price: '18.5', currency: 'SGD', category: 'booksArt', text: 'Forty broths without bones, written and drawn by me, printed on offcuts. Signed if you like. #ramen #laksa', pictures: [['book', 'noodle-soups']], hasSeveral: true, abroad: '15', labels: ['upcycled'], likes: 9 },
  { by: 'reefwatch', hoursAgo: 36, title: 'Plant a coral with us', price: '0', currency: 'SGD', category: 'npo', text: 'Ten dollars grow one coral on our nursery frames. Give what you like; we send you a photo of the frame in spring and a fish, if it holds still. #oceanlove', pictures: [['sea', 'coral-nursery']], labels: ['advocacy'], likes: 12, comments: [['zorvela', 'Our whole team is in.']] },
  { by: 'danacohen', hoursAgo: 58, title: 'Bento boxes, set of three', price: '14', currency: 'USD', category: 'homeGarden', text: 'Steel, dented by one tiger and two birthday parties, closes perfectly. The children now want the ones with rockets. #preloved', pictures: [['bag', 'bento-boxes']], labels: ['preloved'], likes: 3 },
  { by: 'tomgreens', hoursAgo: 72, title: 'Rhubarb chutney', price: '4.5', currency: 'GBP', category: 'food', text: 'From allotment 14B. Goes with everything, replaces conversation. Bring the jar back and the next one costs less.', pictures: [['jar', 'rhubarb-chutney']], hasSeveral: true, labels: ['localeconomy'], likes: 6 },
  { by: 'jonas_b', hoursAgo: 110, title: 'Waxed canvas bicycle bag', price: '45', currency: 'EUR', category: 'fashion', text: 'Sewn from an old tent, waxed with candelilla. Fits a cake tin, which is how it was designed. #upcycled', pictures: [['tote', 'bicycle-bag']], abroad: '9.9', custom: ['By bicycle, within Berlin', '0'], labels: ['upcycled'], likes: 7 },
  { by: 'mayalim', hoursAgo: 190, title: 'Bamboo steamer, two floors', price: '12', currency: 'SGD', category: 'homeGarden', text: 'Bought a bigger one for bigger dumplings. This one is still in love with smaller dumplings.', pictures: [['dumplings', 'steamer']], isSold: true, labels: ['preloved'], likes: 4 },
  { by: 'amelie', hoursAgo: 280, title: 'Savon au lait d’avoine', price: '6', currency: 'EUR', category: 'beautyCare', languages: ['fr'], text: 'Saponifié à froid dans ma cuisine, lait d’avoine et calendula du balcon. Doux comme un dimanche.', english: 'Cold-process soap from my kitchen, oat milk and calendula from the balcony. Soft like a Sunday.', pictures: [['bar', 'savon-avoine']], hasSeveral: true, abroad: '7.5', labels: ['ethicallymade'], likes: 5 },
  { by: 'robin', hoursAgo: 420, title: 'Linen shirt, barely danced in', price: '20', currency: 'SGD', category: 'fashion', text: 'Worn to one wedding. The linen is soft, the memories are included. Size M. #preloved #slowfashion', pictures: [['shirt', 'linen']], labels: ['preloved'], likes: 3 },
  { by: 'kenji', hoursAgo: 510, title: '昆布だしの素', price: '980', currency: 'JPY', category: 'food', languages: ['ja'], text: '利尻昆布と干し椎茸だけ。一袋で十杯分。', english: 'Rishiri kelp and dried shiitake, nothing else. One bag makes ten bowls.', pictures: [['bag', 'kombu-dashi']], hasSeveral: true, abroad: '1800', labels: ['localeconomy'], likes: 6 },
  { by: 'biasouza', hoursAgo: 590, title: 'Farofa de banana', price: '22', currency: 'BRL', category: 'food', languages: ['pt'], text: 'Crocante, doce e salgada. Some do pote antes do feijão ficar pronto.', english: 'Crunchy, sweet and salty. The jar is empty before the beans are done.', pictures: [['jar', 'farofa']], hasSeveral: true, labels: ['localeconomy'], likes: 4 },
];

/**
 * Pickup, at order 0, does not count as free delivery and lets only its location be edited; the
 * other ways are free if their price is 0. The spread of more comes last, so that a caller can
 * replace these defaults, as local delivery does with hasFreeDelivery.
 */
const option = (order: number, title: string, price: Price, checked: boolean, more: Partial<DeliveryOption> = {}): DeliveryOption => ({
  title, order, price, checked, hasFreeDelivery: order > 0 && Number(price.amount) === 0, freeDeliveryQuantity: null, editable: order === 0 ? ['location'] : ['price'], ...more,
});

/** About three dollars, as a round amount in this currency. */
function domesticFee(currency: string): string {
  // A currency without a rate falls back to 1, like the dollar itself.
  const { [currency]: rate = 1 } = perDollar;
  // All rates below 10 share the flat 3.5. From 10 up the fee is rounded to tens: a rate of 150
  // gives 150 * 0.3 = 45, times 10 is 450, which is three dollars.
  return rate < 10 ? '3.5' : String(Math.round(rate * 0.3) * 10);
}

/**
 * Leaves out what belongs to the post, so a new sales field in ListingSeed reaches salesOf by
 * itself. A field name that ReviewSeed declares as well would drop out.
 */
type Offer = Omit<ListingSeed, keyof ReviewSeed | 'pictures'>;

/** A listing always carries all four ways of delivery, offered or not. */
export function salesOf({ title, price: amount, currency, category, pickup, abroad, custom, isSold, hasSeveral = false }: Offer): SalesDetails {
  // A campaign has an impact of 0 instead of 0.1, and its local delivery is unchecked and priced
  // at '0'.
  const isCampaign = amount === '0';
  const money = (value: string): Price => ({ amount: value, currency });
  // Ways that are not offered are listed too, with checked set to false. The bicycle bag has no
  // pickup, so local delivery is checked, as are the one abroad at 9.9 and the custom one, whose
  // price of 0 makes it free. Plant a coral with us ends up with none of the four checked. Boolean
  // tests the text, so abroad: '0' would count as offered.
  return {
    title, price: money(amount), impact: { percentage: isCampaign ? 0 : 0.1 }, status: isSold ? 'sold' : 'on sale', hasMultipleQuantity: hasSeveral, categories: [category],
    delivery: [
      option(0, 'delivery.pickup', money('0'), Boolean(pickup), { location: pickup ?? '' }),
      option(1, 'delivery.local', money(isCampaign ? '0' : domesticFee(currency)), !pickup && !isCampaign, { hasFreeDelivery: hasSeveral, freeDeliveryQuantity: hasSeveral ? 3 : null }),
      option(2, 'delivery.international', money(abroad ?? '0'), Boolean(abroad), { editable: ['price', 'country'] }),
      option(3, custom?.[0] ?? '', money(custom?.[1] ?? '0'), Boolean(custom), { editable: ['title', 'price', 'country'] }),
    ],
  };
}
