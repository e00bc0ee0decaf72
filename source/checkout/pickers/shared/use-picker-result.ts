import type { z } from 'zod';
import { unknownToError } from '../../../core/errors/errors';
import { logger } from '../../../core/errors/logger';
import { useAppEvent } from '../../../core/events/app-event.provider';
import { useToaster } from '../../../core/toaster/toaster.provider';

type Failure = { message: string; scope: string };

function readAnswer<Answer>(text: string, schema: z.ZodType<Answer>) {
  try {
    return schema.parse(JSON.parse(text));
  } catch {
    return null; // The parser's error would quote an address in the log.
  }
}

/** Returns a picker's result to the screen that opened the picker, as a JSON string on the picker's own event. */
export function usePickerResult<Answer>(event: string, schema: z.ZodType<Answer>) {
  const { addEventListener, emitEvent, removeAllListeners } = useAppEvent();
  const bug = useToaster((toaster) => toaster.bug);

  return {
    listen(onAnswer: (answer: Answer) => void, { message, scope }: Failure) {
      addEventListener<string>(event, (text) => {
        const answer = readAnswer(text, schema);
        if (answer !== null) return onAnswer(answer);
        logger.warn(unknownToError('The answer of a picker can not be read').setScope(scope));
        bug(message);
      });
    },
    send: (answer: Answer) => emitEvent(event, JSON.stringify(answer)),
    forget: () => removeAllListeners(event),
  };
}
