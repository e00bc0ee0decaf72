export type BotCheckProps = {
  /**
   * Gets what the check's page posts, unread: `{"status":"token","data":"<token>"}` or
   * `{"status":"error","data":"<code>"}`. The check begins when it is mounted, and may never answer.
   */
  onMessage: (text: string) => void;
};
