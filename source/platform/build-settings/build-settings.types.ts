/** Values that differ from build to build and are never written in the code: URLs, keys, client ids. */
export type BuildSettings = {
  /** "production": a build for customers, like every phone release. Other values are for development and tests. */
  buildEnv: string;
  /** Base URLs of the chain's website, without a slash at the end; the API is under `/api`. */
  productionSite: string;
  stageSite: string;
  devSite: string;
  /** The marketing service's base URL and credential; without the URL, no push statuses are sent to the service. */
  marketingUrl: string;
  marketingCredential: string;
  /** The URL of the video service's player; the app appends the video's id and a slash. */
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
