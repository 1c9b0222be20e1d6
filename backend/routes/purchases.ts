import type { Hono } from 'hono';
import type { CreditOptionRecord } from '@/domain/wallet/creditOption';
import type { CashGiftBody, CashGiftPurchaseBody, CashGiftReply } from '@/funds/purchase/cashGifts';
import type { CashPurchaseBody, GroupPurchaseBody } from '@/funds/purchase/creditPurchases';
import { booksOf, cents, dollars } from '../books/ledger';
import type { Member } from '../data/members';
import type { Backend } from '../state';
import { forMember, Refused } from './replies';

const cashAccount = { title: 'Savora Cash', account_type: 'pass' };

const notOnSale = () => new Refused(422, ['Uh Oh', 'This offer has ended.', 'param_offer']);

/** Buying credit, and giving cash away. */
export function addPurchaseRoutes(app: Hono, backend: Backend) {
  function cashOffer(id: number): CreditOptionRecord {
    const offer = backend.state.cashOffers.find(({ gco_id }) => gco_id === id);
    if (!offer) throw notOnSale();
    return offer;
  }

  /** Charges the card, and gives what the history tells of that. */
  function pay(member: Member, cardId: number, offer: CreditOptionRecord, purpose: string) {
    const price = cents(offer.pay_amount);
    const card = booksOf(backend, member).chargeCard(cardId, price, purpose);
    const label = `${card.brand} *${card.last_four}`;
    return { payments: [{ type: 'overspend', label, amount: dollars(price) }] };
  }

  const topUp = (offer: CreditOptionRecord) => ({
    label: 'Credit Purchased',
    credit_type: 'paid',
    transaction_type: 'credit',
    amount: Number(offer.get_amount),
  });

  function issueGift(
    member: Member,
    words: { name: string; message: string },
    worth: number,
    paid = {},
  ) {
    const books = booksOf(backend, member);
    const id = books.nextId();
    const amount = dollars(worth);
    const code = `G${id.toString(36).toUpperCase().padStart(5, 'X')}`;
    books.writeHistory({
      ...cashAccount,
      ...paid,
      label: 'Gift Sent',
      credit_type: 'gift',
      amount,
      gift: {
        id,
        name: words.name,
        message: words.message,
        amount,
        redemption_code: code,
        status: 'created',
      },
    });
    return { gift: { id, amount: amount.toFixed(2), gift_code: code } } satisfies CashGiftReply;
  }

  app.post(
    '/api/v5/savora_cash/purchase_offers',
    forMember(backend, async (c, member) => {
      const order = (await c.req.json<CashPurchaseBody>()).savora_cash_purchase;
      const offer = cashOffer(order.savora_cash_offer_id);
      const paid = pay(member, order.stripe_source_id, offer, 'cash');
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
      if (!group || !offer) throw notOnSale();
      const paid = pay(member, order.stripe_source_id, offer, 'group credit');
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
      if (!Number.isInteger(gift.amount) || gift.amount <= 0)
        throw new Refused(422, ['Uh Oh', 'This amount can’t be given.', 'param_amount']);
      booksOf(backend, member).moveBalance('cash', -gift.amount);
      return c.json(issueGift(member, gift, gift.amount));
    }),
  );

  app.post(
    '/api/v5/savora_cash/purchases',
    forMember(backend, async (c, member) => {
      const order = (await c.req.json<CashGiftPurchaseBody>()).savora_cash_purchase;
      const offer = cashOffer(order.savora_cash_offer_id);
      const paid = pay(member, order.stripe_source_id, offer, 'cash gift');
      const kept = order.keep_gift_bonus ? cents(offer.bonus_amount) : 0;
      booksOf(backend, member).moveBalance('cash', kept);
      return c.json(issueGift(member, order, cents(offer.get_amount) - kept, paid));
    }),
  );
}
