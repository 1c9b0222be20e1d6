export type OrderStep = { label: string; finished: boolean };

/** One entry of the member's history: a payment, order, gift, top-up or open tab. Times are ISO 8601. */
export type Transaction = {
  id: number;
  /** The restaurant's name, as a rule. */
  title: string;
  locationLabel: string;
  createdAt: string;
  /** Of an online order only. */
  order?: { pickupTime?: string; pickupLabel?: string; status: OrderStep[] };
  /** Of an order that is brought to the member. */
  delivery?: {
    status: string;
    deliveryLabel: string;
    failedAtTime?: string;
    droppedOffTime?: string;
    estimatedDropOffTime?: string;
  };
};
