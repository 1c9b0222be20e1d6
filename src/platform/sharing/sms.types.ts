/**
 * Shows a text message that only has to be sent, and waits until the member is back. False: this
 * device has no such form, and an "sms:" link leads to its own app for messages.
 */
export type ComposeMessage = (recipient: string, text: string) => Promise<boolean>;
