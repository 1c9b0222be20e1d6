/** One entry of the member's history: a payment, order, gift, top-up or open tab. */
export type Transaction = { id: number };
