/** What the marketing service knows of a customer. */
export type ContactAttributes = {
  phone?: string;
  email?: string;
  firstName?: string;
  lastName?: string;
  languageCode?: string;
  fields?: { key: string; value: string }[];
};

export type Marketing = {
  setUserAttributes(customer: { externalUserId: string; user: { userAttributes: ContactAttributes } }): Promise<void>;
  /** Sets the attributes of a guest. */
  setAnonymousUserAttributes(attributes: ContactAttributes): Promise<void>;
};
