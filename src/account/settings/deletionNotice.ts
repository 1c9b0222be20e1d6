const WARNING = 'Deleting your account cannot be undone.';

/** Each balance that is left becomes a gift code. */
export function deletionNotice(balances: number[]): string {
  const count = balances.filter((balance) => balance > 0).length;
  if (count === 0) return WARNING;
  const codes = count > 1 ? 'gift codes' : 'a gift code';
  return `${WARNING}\nAny remaining balances will be sent to your email in the form of ${codes} that you can give to a friend, or redeem yourself should you decide to create a new account in the future.`;
}
