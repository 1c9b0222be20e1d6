let session = 0;

/**
 * Sessions are numbered: a sign-in and a wipe each start a new one. An answer that belongs to an
 * older one is dropped where it lands, so no member ever sees what was meant for another.
 */
export const startSession = () => {
  session += 1;
};

/** Called when a request starts. The result tells later whether its session still goes on. */
export function sessionGuard(): () => boolean {
  const started = session;
  return () => session === started;
}

const wipes: (() => void)[] = [];

/** What keeps something of the member in memory registers here how to forget it. */
export const onWipe = (forget: () => void) => {
  wipes.push(forget);
};

export const forgetMember = () => {
  for (const forget of wipes) forget();
};
