import type { Hono } from 'hono';
import type { CreditCardRecord } from '@/funds/cards/savedCards';
import { cardOfToken, refusalOfNewCard } from '../books/cards';
import { booksOf } from '../books/ledger';
import { Refused } from '../books/Refused';
import type { Member } from '../data/members';
import type { Backend } from '../state';
import { forMember } from './replies';

const CARDS = '/api/v3/current_user/stripe_sources';

type CardChange = Pick<CreditCardRecord, 'zip' | 'nickname' | 'exp_month' | 'exp_year'>;

function findCard({ cards }: Member, id: string | undefined): CreditCardRecord {
  const card = cards.find((one) => one.id === Number(id));
  if (!card) throw new Refused(404, ['Not found', 'This card has been removed.', 'not_found']);
  return card;
}

/** The member's saved cards. */
export function addCardRoutes(app: Hono, backend: Backend) {
  const time = () => new Date(backend.now()).toISOString();

  app.get(
    `${CARDS}.json`,
    forMember(backend, (c, { cards }) => c.json({ credit_cards: cards })),
  );

  app.post(
    `${CARDS}.json`,
    forMember(backend, async (c, member) => {
      const { stripe_token, nickname } = await c.req.json<Record<string, string | undefined>>();
      const card: CreditCardRecord = {
        ...cardOfToken(stripe_token ?? '', backend.now()),
        id: booksOf(backend, member).nextId(),
        nickname: nickname || null,
        created_at: time(),
        updated_at: time(),
      };
      const refusal = refusalOfNewCard(card);
      if (refusal) member.ledger.cardRefusals[card.id] = refusal;
      member.cards.push(card);
      return c.json({ credit_cards: member.cards });
    }),
  );

  app.put(
    `${CARDS}/:id`,
    forMember(backend, async (c, member) => {
      const card = findCard(member, c.req.param('id'));
      const { zip, nickname, exp_month, exp_year } = (
        await c.req.json<{ stripe_source: CardChange }>()
      ).stripe_source;
      if (!exp_month || !exp_year)
        throw new Refused(422, ['Uh Oh', 'The expiry date is missing.', 'param_expiry']);
      const { cardRefusals } = member.ledger;
      if (cardRefusals[card.id] === 'cc_incorrect_zip' && zip !== card.zip)
        delete cardRefusals[card.id];
      Object.assign(card, {
        zip,
        nickname,
        exp_month,
        exp_year: `20${exp_year}`,
        updated_at: time(),
      });
      return c.json({});
    }),
  );

  app.get(
    '/api/v1/users/remove_cc.json',
    forMember(backend, (c, member) => {
      const card = findCard(member, c.req.query('id'));
      member.cards = member.cards.filter((one) => one !== card);
      return c.json({});
    }),
  );
}
