export type BotCheckProps = {
  /**
   * Called with the unparsed message that the check's page posts: `{"status":"token","data":"<token>"}` or
   * `{"status":"error","data":"<code>"}`. The check starts when the component is mounted, and may never answer.
   */
  onMessage: (text: string) => void;
};
