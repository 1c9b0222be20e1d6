/** Each text is the label, and what is sent as well. */
export const IssueType = {
  dineIn: 'Issue closing dine-in bill',
  order: 'Issue with takeout/delivery',
  bug: 'Bug or crashing app',
  refusesSavora: 'Location refuses to accept Savora',
  refusesTolvo: 'Location refuses to accept Tolvo',
  offer: 'Issue with an offer/reward',
  refund: 'Request a refund',
  other: 'Other support request',
  deleteAccount: 'Delete my account',
};

/** What a member can choose from. */
export function offeredIssueTypes(country: string | undefined, isTolvo: boolean): string[] {
  const leftOut = [
    isTolvo ? IssueType.refusesSavora : IssueType.refusesTolvo,
    ...(country === 'US' ? [] : [IssueType.order, IssueType.offer]),
  ];
  return Object.values(IssueType).filter((type) => !leftOut.includes(type));
}

export const isAboutABill = (type?: string) =>
  type === IssueType.dineIn || type === IssueType.refund;
