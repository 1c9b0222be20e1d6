let read: () => string | undefined = () => undefined;

/** The member's bearer token, read anew for each request. */
export const getToken = () => read() || undefined;

/** The store hands in where the token is kept. */
export const takeTokenFrom = (source: () => string | undefined) => {
  read = source;
};
