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

/** Lets lower code call what higher code has to do at a certain moment. */
function moment() {
  const tasks: (() => void)[] = [];
  return {
    on(task: () => void) {
      tasks.push(task);
    },
    run() {
      for (const task of tasks) task();
    },
  };
}

/** What keeps something of the member in memory forgets it here: part of every sign-out. */
export const memberWipe = moment();

/** A rejected session: what stands over the screens goes, before the sign-in shows. */
export const appReset = moment();
