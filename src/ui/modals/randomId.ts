/** Nine random characters, to tell apart what is open at one time. */
export const randomId = () => Math.random().toString(36).slice(2, 11).padEnd(9, '0');
