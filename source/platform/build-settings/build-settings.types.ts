/** What differs from build to build and never stands in the code: addresses, keys, client ids. */
export type BuildSettings = {
  /** "production" makes a customers' build, as a phone's release always is; anything else is for trying and checking. */
  buildEnv: string;
  /** Addresses of the chain's site, without a slash at the end; the API lies under `/api`. */
  productionSite: string;
  stageSite: string;
  devSite: string;
  /** The marketing service's base address and credential; empty leaves it silent. */
  marketingUrl: string;
  marketingCredential: string;
  /** The page with the player of the video service; the video's id and a slash follow. */
  videoPlayerUrl: string;
  botCheckSiteKey: string;
  googleWebClientId: string;
  googleIosClientId: string;
  /** The app's pages in the stores. */
  playStoreLink: string;
  appStoreLink: string;
  /** The chain's support numbers. */
  hotPhone: string;
  adminPhones: { title: string; phone: string }[];
  supportPhones: { title: string; phone: string }[];
  /** Where else the chain's support can be reached. */
  supportApplicationEmail: string;
  supportGeneralEmail: string;
  telegramChatBotLink: string;
  viberAccount: string;
  viberSupportLink: string;
};
