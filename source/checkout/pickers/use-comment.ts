import { useAppEvent } from '../../core/events/app-event.provider';
import { useNavigation } from '../../routing/navigation.model';

const EVENT = 'AppEvent.commentScreen';

export function useComment() {
  const { navigate } = useNavigation();
  const { addEventListener, emitEvent, removeAllListeners } = useAppEvent();
  return {
    navigateToComment(initialValue: string, onSave: (comment: string) => void) {
      addEventListener(EVENT, onSave);
      navigate('commentScreen', { initialValue });
    },
    onCommentEvent: (comment: string) => emitEvent(EVENT, comment),
    removeAllListeners: () => removeAllListeners(EVENT),
  };
}
