export const useComment = () => ({
  navigateToComment: (_initialValue: string, _onSave: (comment: string) => void) => undefined as void,
  onCommentEvent: (_comment: string) => undefined as void,
  removeAllListeners: () => undefined as void,
});
