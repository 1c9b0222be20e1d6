import type { ContentfulStatusCode } from 'hono/utils/http-status';

/** What the books don't allow. The request is answered with it. */
export class Refused extends Error {
  status: ContentfulStatusCode;
  words: [headline: string, message: string, type: string];

  constructor(status: ContentfulStatusCode, words: Refused['words']) {
    super(words[1]);
    this.status = status;
    this.words = words;
  }
}
