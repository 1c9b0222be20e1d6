const PAUSE = 30 * 86_400_000;

/** Members are asked for what the app lacks once in 30 days. */
export const isPromptDue = (lastShownAt: string | undefined, time: number) =>
  !lastShownAt || !(time - Date.parse(lastShownAt) < PAUSE);

type Permissions = {
  hasLocation: boolean;
  /** Whether this edition sends notifications at all. */
  usesNotifications: boolean;
  hasNotifications: boolean;
};

/** One question at a time: what the app lacks, both together when it lacks both. */
export function choosePrompt({ hasLocation, usesNotifications, hasNotifications }: Permissions) {
  const needsNotifications = usesNotifications && !hasNotifications;
  if (hasLocation) return needsNotifications ? 'notifications' : undefined;
  return needsNotifications ? 'both' : 'location';
}
