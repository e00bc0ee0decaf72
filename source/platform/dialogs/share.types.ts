/** Offers the message in the phone's share sheet. Returns false only if the phone reports a cancellation. */
export type Share = (content: { message: string; title?: string }) => Promise<boolean>;
