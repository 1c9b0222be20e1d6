/** Opens what the link that started the app names. False: the usual start goes on. */
export const followLaunchLink = async (): Promise<boolean> => false;
