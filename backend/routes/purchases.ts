import type { Hono } from 'hono';
import type { GroupRecord } from '@/domain/catalog/catalogRecords';
import type { CreditOptionRecord } from '@/domain/wallet/creditOption';
import type { CashGiftBody, CashGiftPurchaseBody, CashGiftReply } from '@/funds/purchase/cashGifts';
import type { CashPurchaseBody, GroupPurchaseBody } from '@/funds/purchase/creditPurchases';
import { checkGiftAmount, issueGift } from '../books/gifts';
import { booksOf, cents, dollars } from '../books/ledger';
import { Refused } from '../books/Refused';
import type { Member } from '../data/members';
import type { Backend } from '../state';
import { forMember } from './replies';

const cashAccount = { title: 'Savora Cash', account_type: 'pass' };

/** What a group sells to anybody, it sells to nobody once it is sold out. */
export const isSoldOut = (group: GroupRecord, { display }: CreditOptionRecord) =>
  group.sold_out === true && display === true;

export const notOnSale = () => new Refused(422, ['Uh Oh', 'This offer has ended.', 'param_offer']);

/** Charges the card, and gives what the history tells of that. */
export function payForCredit(
  backend: Backend,
  member: Member,
  cardId: number,
  offer: CreditOptionRecord,
  purpose: string,
  worth = cents(offer.get_amount),
) {
  const price = cents(offer.pay_amount);
  const card = booksOf(backend, member).chargeCard(cardId, price, purpose);
  const label = `${card.brand} *${card.last_four}`;
  // Alone, the card would stand on the receipt with the whole worth.
  const bonus = { type: 'offer', label: 'Bonus', amount: dollars(worth - price) };
  return { payments: [{ type: 'overspend', label, amount: dollars(price) }, bonus] };
}

/** Buying credit, and giving cash away. */
export function addPurchaseRoutes(app: Hono, backend: Backend) {
  function cashOffer(id: number): CreditOptionRecord {
    const offer = backend.state.cashOffers.find(({ gco_id }) => gco_id === id);
    if (!offer) throw notOnSale();
    return offer;
  }

  const topUp = (offer: CreditOptionRecord) => ({
    label: 'Credit Purchased',
    credit_type: 'paid',
    transaction_type: 'credit',
    amount: Number(offer.get_amount),
  });

  function giveCash(
    member: Member,
    words: { name: string; message: string },
    worth: number,
    paid = {},
  ): CashGiftReply {
    const gift = issueGift(
      backend,
      member,
      { ...words, cents: worth },
      { ...cashAccount, ...paid },
    );
    return {
      gift: { id: gift.id, amount: gift.amount.toFixed(2), gift_code: gift.redemption_code },
    };
  }

  app.post(
    '/api/v5/savora_cash/purchase_offers',
    forMember(backend, async (c, member) => {
      const order = (await c.req.json<CashPurchaseBody>()).savora_cash_purchase;
      const offer = cashOffer(order.savora_cash_offer_id);
      const paid = payForCredit(backend, member, order.stripe_source_id, offer, 'cash');
      const books = booksOf(backend, member);
      books.moveBalance('cash', cents(offer.get_amount));
      books.writeHistory({ ...cashAccount, ...topUp(offer), ...paid });
      return c.json({});
    }),
  );

  app.post(
    '/api/v2/gift_card_purchases.json',
    forMember(backend, async (c, member) => {
      const order = (await c.req.json<GroupPurchaseBody>()).gift_card_purchase;
      const isOrdered = ({ gco_id }: CreditOptionRecord) => gco_id === order.gift_card_option_id;
      const group = backend.restaurants.groups.find(({ gcos }) => gcos?.some(isOrdered));
      const offer = group?.gcos?.find(isOrdered);
      if (!group || !offer || isSoldOut(group, offer)) throw notOnSale();
      const paid = payForCredit(backend, member, order.stripe_source_id, offer, 'group credit');
      const books = booksOf(backend, member);
      books.moveBalance(group.group_slug, cents(offer.get_amount));
      const account = { title: group.name, account_type: group.group_slug, group_id: group.id };
      books.writeHistory({ ...account, ...topUp(offer), ...paid });
      return c.json({});
    }),
  );

  app.post(
    '/api/v5/savora_cash/gifts',
    forMember(backend, async (c, member) => {
      const gift = (await c.req.json<CashGiftBody>()).savora_cash_gift;
      booksOf(backend, member).moveBalance('cash', -checkGiftAmount(gift.amount));
      return c.json(giveCash(member, gift, gift.amount));
    }),
  );

  app.post(
    '/api/v5/savora_cash/purchases',
    forMember(backend, async (c, member) => {
      const order = (await c.req.json<CashGiftPurchaseBody>()).savora_cash_purchase;
      const offer = cashOffer(order.savora_cash_offer_id);
      const kept = order.keep_gift_bonus ? cents(offer.bonus_amount) : 0;
      const worth = cents(offer.get_amount) - kept;
      const paid = payForCredit(backend, member, order.stripe_source_id, offer, 'cash gift', worth);
      booksOf(backend, member).moveBalance('cash', kept);
      return c.json(giveCash(member, order, worth, paid));
    }),
  );
}
