/** The backend writes line breaks as \n, and the name of the main edition. */
export const updateMessageFor = (appName: string, message: string) =>
  message
    .replace('\\n', '\n')
    .replace('Savora', () => appName)
    .replace('savora', () => appName);
