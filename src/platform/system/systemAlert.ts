/** The system's own dialog, for where the app's alerts can't show. */
export const systemAlert = (title: string, message: string) => alert(`${title}\n\n${message}`);
