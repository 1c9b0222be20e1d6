/** GET /api/v5/locations/open-now: location ids of the whole network. */
export type OpenNowReply = {
  locations: number[];
  closing_soon: number[];
  opening_soon: number[];
  expires_at: string;
};
