// Each rule gives a list of faults, in words: an empty one when all is well.

export const demand = (holds, fault) => (holds ? [] : [fault]);

export function exactly(subject, found, expected) {
  const lacking = expected.filter((item) => !found.includes(item));
  const surplus = [...new Set(found)].filter((item) => !expected.includes(item));
  return [
    ...lacking.map((item) => `${subject} ${item} is missing`),
    ...surplus.map((item) => `${subject} ${item} doesn't belong there`),
  ];
}
