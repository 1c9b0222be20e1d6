import type { Hono } from 'hono';
import type { GroupRecord } from '@/domain/catalog/catalogRecords';
import type { GiftEmailBody } from '@/gifting/delivery/deliverGift';
import type { ClaimGiftBody, UniversalClaimReply } from '@/gifting/giftClaims';
import type { GroupGiftBody, GroupGiftPurchaseBody, GroupGiftReply } from '@/gifting/groupGifts';
import type { ClaimedGiftRecord } from '@/gifting/redeemedGift';
import { checkGiftAmount, findGift, issueGift, payOutGift } from '../books/gifts';
import { booksOf, cents } from '../books/ledger';
import { Refused } from '../books/Refused';
import type { Member } from '../data/members';
import type { Backend } from '../state';
import { isSoldOut, notOnSale, payForCredit } from './purchases';
import { forMember } from './replies';
import { claimOffer } from './rewards';

/** Gifts of a group's credit, and what becomes of any gift: sent, claimed or revoked. */
export function addGiftRoutes(app: Hono, backend: Backend) {
  const { groups, locations } = backend.restaurants;
  const groupOf = (slug?: string) => groups.find(({ group_slug }) => group_slug === slug);
  const anyGift = (code: string) =>
    findGift([...Object.values(backend.state.members), ...backend.state.formerMembers], code);

  function give(
    giver: Member,
    group: GroupRecord,
    newGift: Parameters<typeof issueGift>[2],
    paid = {},
  ): GroupGiftReply {
    const { id, name, group_slug, branding } = group;
    const gift = issueGift(backend, giver, newGift, {
      ...{ title: name, account_type: group_slug, group_id: id },
      branding: { hero_image: { value: branding?.hero_image }, logo: branding?.logo_image },
      ...paid,
    });
    const amount = gift.amount.toFixed(2);
    return { credit_gift: { ...gift, amount, project_name: name, project_slug: group_slug } };
  }

  function claim(member: Member, code: string): ClaimedGiftRecord {
    const { account, amount } = payOutGift(backend, member, anyGift(code), 'claimed');
    const group = groupOf(account);
    if (!group) return { account_type: 'cash', credit_gift: { amount }, credit: null };
    const project = {
      name: group.name,
      record_id: group.id,
      locations: locations.filter(({ group_id }) => group_id === group.id).map(({ id }) => id),
      logo_path: group.branding?.logo_image?.light_mode,
      white_logo_path: group.branding?.logo_image?.dark_mode,
    };
    return {
      account_type: account,
      credit_gift: { amount: amount.toFixed(2) },
      credit: { project_slug: account, project },
    };
  }

  app.post(
    '/api/v2/credit_gifts.json',
    forMember(backend, async (c, member) => {
      const order = (await c.req.json<GroupGiftBody>()).credit_gift;
      const source = member.wallet.accounts.find(
        (one) => one.account_id === order.source_credit_id,
      );
      const group = groupOf(source?.account_type);
      if (!group) throw new Refused(422, ['Uh Oh', 'You have no such account.', 'param_credit']);
      const worth = checkGiftAmount(cents(order.amount));
      booksOf(backend, member).moveBalance(group.group_slug, -worth);
      return c.json(give(member, group, { ...order, cents: worth }));
    }),
  );

  app.post(
    '/api/v5/current_user/gifts',
    forMember(backend, async (c, member) => {
      const order = (await c.req.json<GroupGiftPurchaseBody>()).gift_purchase;
      const group = groups.find(({ id }) => id === order.project_id);
      const offer = group?.gcos?.find(({ gco_id }) => gco_id === order.gift_card_option_id);
      if (!group || !offer || isSoldOut(group, offer)) throw notOnSale();
      // The app offers it as "Gift $50, Get $10": the bonus stays with the giver.
      const worth = cents(offer.pay_amount);
      const paid = payForCredit(
        backend,
        member,
        order.stripe_source_id,
        offer,
        'group gift',
        worth,
      );
      booksOf(backend, member).moveBalance(group.group_slug, cents(offer.bonus_amount));
      return c.json(give(member, group, { ...order, cents: worth }, paid));
    }),
  );

  app.delete(
    '/api/v5/current_user/gifts',
    forMember(backend, async (c, member) => {
      const { code } = await c.req.json<{ code: string }>();
      payOutGift(backend, member, findGift([member], code), 'revoked');
      return c.json({});
    }),
  );

  app.post(
    '/api/v5/claim_gift',
    forMember(backend, async (c, member) =>
      c.json(claim(member, (await c.req.json<ClaimGiftBody>()).code)),
    ),
  );

  app.post(
    '/api/v6/universal_claim',
    forMember(backend, async (c, member) => {
      const { code } = await c.req.json<{ code: string }>();
      const offer = claimOffer(backend, member, code);
      const reply: UniversalClaimReply = offer ? { offer } : { gift: claim(member, code) };
      return c.json(reply);
    }),
  );

  // No e-mail leaves this computer: the list of requests shows what would have.
  app.post(
    '/api/v3/send_grid_email',
    forMember(backend, async (c, { ledger }) => {
      const { gift_id, recipient_email } = await c.req.json<GiftEmailBody>();
      const isOwn = ledger.history.some(({ gift }) => gift?.id === gift_id);
      if (!isOwn || !/^\S+@\S+$/.test(recipient_email))
        throw new Refused(422, ['Uh Oh', 'This e-mail can’t be sent.', 'param_email']);
      return c.json({});
    }),
  );
}
