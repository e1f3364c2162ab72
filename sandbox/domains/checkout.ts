/*
 * Takes orders for listings and plays the payment service that settles them. Checkout tests the
 * listing, quantity, delivery and tip, then stores an unpaid order with a client secret. The
 * payment routes find that order again by the secret and the publishable key, and `finish` carries
 * out what a payment changes. An order reserves nothing: several buyers can hold unpaid orders for
 * a single piece, and the first to pay gets it.
 */
import type { BuyerAddress, DeliveryOption, Price } from '@/state/records/marketplace';
import type { SalesDetails } from '@/state/records/review';

import { type Body, bodyOf, neededText, numberIn, recordIn, textIn } from '../frame/body';
import { found, Refusal } from '../frame/Refusal';
import { memberOf, type SandboxApp } from '../frame/viewer';
import { orderTotal } from '../world/orderTotal';
import { perDollar } from '../world/rates';
import type { Order } from '../world/rows/orders';
import type { Person } from '../world/rows/people';
import type { Review } from '../world/rows/posts';
import { tell } from '../world/tell';
import type { World } from '../world/World';
import { publishableKeyOf } from './marketplace';

/** The `order` of the delivery option "pickup", which identifies it. */
const PICKUP = 0;

/** The ways of delivery by their `order`, as push messages name them. */
const deliveryTitles = ['delivery.pickup', 'delivery.local', 'delivery.international', 'delivery.custom'];

/** Whether a listing is a campaign: its buyers choose what they give. */
const isCampaign = ({ price }: SalesDetails): boolean => price.amount === '0';

/**
 * An address needs these fields when something is sent to it.
 */
const neededFields = ['firstName', 'lastName', 'address1', 'postalCode', 'city', 'country', 'phoneNo'] as const;

/** The buyer's address. It has to be complete only if something is sent there. */
function addressIn(delivery: Body, option: DeliveryOption | undefined): Partial<BuyerAddress> {
  const address = recordIn(delivery, 'address');
  if (!address) throw new Refusal(400, 'The address is missing');
  // `neededText` is called only for its check. Pickup and campaigns skip it, as a campaign has no
  // option, but even they have to send an address object.
  if (option && option.order !== PICKUP) for (const field of neededFields) neededText(address, field);
  return address as Partial<BuyerAddress>;
}

/**
 * Reads the tip, which has to be sent even if it is zero. `0` and `2.50` pass, while a missing
 * amount, `-1`, `.5` and `1e3` are refused, and so is a currency without a rate in `perDollar`.
 */
function tipIn(body: Body): Price {
  const tip = recordIn(body, 'tip') ?? {};
  const { amount, currency } = { amount: textIn(tip, 'amount') ?? '', currency: textIn(tip, 'currency') ?? '' };
  if (!/^\d+(\.\d+)?$/.test(amount) || !perDollar[currency]) throw new Refusal(400, 'The tip is no amount of money');
  return { amount, currency };
}

/** Ends a payment: marks a single piece as sold, tells both sides, and gives the buyer their impact credits. */
function finish(world: World, order: Order, buyer: Person, listing: Review): void {
  const { clock, mails, newId, people, phones } = world;
  const { sales, user } = listing;
  order.isPaid = true;
  // Campaigns and listings with several pieces stay on sale after a payment.
  if (sales && !sales.hasMultipleQuantity && !isCampaign(sales)) sales.status = 'sold';

  const seller = people.get(user);
  // Works out the total again without a delivery option and with a tip of zero, so that the
  // credits depend on the goods alone.
  const dollars = Number(
    orderTotal({ price: sales!.price, quantity: order.quantity, tip: { amount: '0', currency: 'USD' } }).amount,
  );
  // The percentage is used as a factor, so 0.05 means five percent. The result is rounded to
  // cents: 12.34 dollars at 0.05 give 0.617, which adds 0.62. A listing without an impact adds
  // nothing.
  buyer.impactCredits += Math.round(dollars * (sales?.impact?.percentage ?? 0) * 100) / 100;
  tell(world, { type: 'paymentSuccess', sender: user, receiver: buyer._id, review: listing._id });
  const text = `@${buyer.username} has bought ${order.quantity} of it for ${order.total.currency} ${order.total.amount}.`;
  // If the seller is not found, only the mail is left out. The buyer still gets the credits and
  // messages.
  if (seller)
    mails.add({ _id: newId(), to: seller.email, subject: `Sold: ${sales?.title}`, text, sentAt: clock.iso() });
  const data = {
    type: 'impactCreditReceived',
    listingId: listing._id,
    itemName: sales?.title,
    sellerId: seller?._id,
    sellerUsername: seller?.username,
    deliveryTitle: deliveryTitles[order.option],
  };
  // A buyer gets one push message for each registered token.
  for (const { token } of buyer.pushTokens)
    phones.send(token, { data, message: 'Your payment went through', arrives: 'foreground' });
}

/** Orders, and the payment service through which they are paid. */
export function register(app: SandboxApp, world: World): void {
  const { clock, newId, orders, people, reviews } = world;

  app.post('/api/v2/marketplace/checkout', async (c) => {
    const buyer = memberOf(c);
    const body = await bodyOf(c);
    const listing = found(reviews.get(neededText(body, 'salesPostID')), 'listing');
    const { sales } = listing;
    if (!sales || sales.status !== 'on sale' || listing.status === 'deleted')
      throw new Refusal(400, 'This is not for sale any more');
    // The publishable key below depends on the listing's country, so the buyer's client has to
    // name the same one.
    if (c.req.query('countryCode') !== listing.countryCode) throw new Refusal(400, 'The listing is in another country');
    const publishableKey = found(publishableKeyOf(listing.countryCode), 'marketplace');

    // A missing quantity becomes 0, which the check below refuses.
    const quantity = numberIn(body, 'quantity') ?? 0;
    const most = sales.hasMultipleQuantity ? 10 : 1;
    if (!Number.isInteger(quantity) || quantity < 1 || quantity > most)
      throw new Refusal(400, `From 1 to ${most} can be bought`);
    const delivery = recordIn(body, 'delivery') ?? {};
    // A campaign sends nothing to anybody.
    const offered = isCampaign(sales) ? [] : (sales.delivery ?? []).filter(({ checked }) => checked);
    // A missing option becomes -1, since 0 would mean pickup.
    const chosen = numberIn(delivery, 'option') ?? -1;
    const option = offered.find(({ order }) => order === chosen);
    // If the seller offers ways of delivery, the choice has to be among them: with 1 and 2 on
    // offer, 0 is refused. If nothing is offered, as in a campaign, only pickup passes, and
    // `option` stays undefined.
    if (!option && (offered.length > 0 || chosen !== PICKUP))
      throw new Refusal(400, 'The seller does not offer this way of delivery');
    const address = addressIn(delivery, option);

    const total = orderTotal({ price: sales.price, quantity, option, tip: tipIn(body) });
    // A campaign has a price of 0 and no delivery option, so what its buyer pays comes from the
    // tip alone.
    if (Number(total.amount) === 0) throw new Refusal(400, 'There is nothing to pay');
    const clientSecret = `pi_${newId()}_secret_${newId()}`;
    orders.add({
      _id: newId(),
      buyer: buyer._id,
      listing: listing._id,
      quantity,
      option: chosen,
      address,
      total,
      clientSecret,
      publishableKey,
      isPaid: false,
      createdAt: clock.iso(),
    });
    return c.json({ data: { customerId: `cus_${buyer._id}`, ephemeralKey: `ek_${newId()}`, clientSecret } });
  });

  /** Finds an order by its client secret, which is only valid with the key of the listing's country. */
  const orderIn = (body: Body): Order => {
    const order = found(
      orders.find(({ clientSecret }) => clientSecret === body.clientSecret),
      'order',
    );
    if (textIn(body, 'publishableKey') !== order.publishableKey)
      throw new Refusal(401, 'The key does not fit the order');
    return order;
  };

  app.post('/payments/order', async (c) => {
    // Only the money and the state of the payment go out, not the buyer or the address.
    const { isPaid, total } = orderIn(await bodyOf(c));
    return c.json({ ...total, isPaid });
  });

  /** Pays an order. A buyer who got no answer can send this again, and pays only once. */
  app.post('/payments/pay', async (c) => {
    const body = await bodyOf(c);
    const order = orderIn(body);
    // Has to come before the checks below. Paying for a single piece marks it as sold, so a
    // repeated request would otherwise be told that somebody else was faster.
    if (order.isPaid) return c.json({ success: true });
    if (body.card === 'declined') throw new Refusal(402, 'Your card was declined.');
    const listing = found(reviews.get(order.listing), 'listing');
    // The listing is checked again because another order for it may have been paid since checkout.
    // This order then stays unpaid.
    if (listing.sales?.status !== 'on sale') throw new Refusal(410, 'Somebody else was faster. You have paid nothing.');
    finish(world, order, found(people.get(order.buyer), 'buyer'), listing);
    return c.json({ success: true });
  });
}
