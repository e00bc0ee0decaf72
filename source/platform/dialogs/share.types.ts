/** Offers the message in the phone's share sheet. Gives false only where the phone tells that the customer turned back. */
export type Share = (content: { message: string; title?: string }) => Promise<boolean>;
