import type { I18n } from '@lingui/core';
import { z } from 'zod';
import { createStore } from 'zustand';
import type { UserContext } from '../../account-data/user.provider';
import type { SingleToast } from '../../components/toasts/use-screen-toasts';
import { parseDate } from '../../core/dates/date.helpers';
import { unknownToError } from '../../core/errors/errors';
import { logger } from '../../core/errors/logger';
import type { Session } from '../../core/session/session.schema';
import { FORM_TIMEOUT, startTimeout } from '../../core/timeouts';
import { readTypedPhone } from '../../core/user/typed-phone';
import { REGEX_PHONE, SMS_MILLISECONDS } from '../../core/user/user.constants';
import { completeRequest } from '../complete-request';

/** Fewer characters than the country's code has are no number yet. */
const SHORTEST_PHONE = 4;
/** The server's codes for "the code that you already have still holds". */
const EARLIER_CODE_HOLDS = [42903, 4291];

const botCheckSchema = z.object({ status: z.enum(['token', 'error']), data: z.string().min(1) });

type PhoneSteps = {
  phone: string;
  code: string;
  /** A code is on its way to the number, and the customer can enter it. */
  isCodeStep: boolean;
  /** Until when no other code can be had, in milliseconds since 1970; 0: no wait. No step ends it. */
  waitEnd: number;
  isBotCheckOpen: boolean;
  /** From the tap until the server has answered. Whoever taps meanwhile is not heard, so one message goes out. */
  isSending: boolean;
  isActivating: boolean;
};

type Surroundings = Pick<UserContext, 'registrationByPhone' | 'activatePhoneCode'> & {
  /**
   * Called as a code is sent to be checked. It gives what takes an accepted one to its end, also if the customer has
   * left the screen meanwhile.
   */
  beginActivation: () => (session: Session, phone: string) => Promise<void>;
  /** The screen stays when all is done, and shows the number alone again. */
  staysAfterwards: boolean;
  focusPhone: () => void;
  toaster: SingleToast;
  i18n: I18n;
};

/** The way from a phone number to a code that the server has accepted. */
export function createPhoneSteps({
  registrationByPhone,
  activatePhoneCode,
  beginActivation,
  staysAfterwards,
  focusPhone,
  toaster,
  i18n,
}: Surroundings) {
  const store = createStore<PhoneSteps>(() => ({
    phone: '',
    code: '',
    isCodeStep: false,
    waitEnd: 0,
    isBotCheckOpen: false,
    isSending: false,
    isActivating: false,
  }));
  const { getState, setState } = store;
  let isShown = false;
  let answerBotCheck: (message: string) => void = () => {};

  const openCodeStep = (waitEnd: number) => {
    toaster.takeBack();
    setState({ isCodeStep: true, waitEnd });
  };
  const closeCodeStep = () => setState({ isCodeStep: false, code: '' });

  const warnOfPhone = (message: string) => {
    focusPhone();
    toaster.warning(message);
  };
  const tellUnavailable = () => {
    // Авторизація за номером телефону недоступна: Спробуйте скористатись іншим способом входу…
    if (isShown) toaster.warning(i18n._('rdDwJF'), i18n._('h3rcVz'));
  };

  async function getBotCheckToken() {
    const message = await new Promise<string>((resolve) => {
      const stopTimeout = startTimeout(FORM_TIMEOUT, () => resolve(''));
      answerBotCheck = (message) => {
        stopTimeout();
        resolve(message);
      };
      setState({ isBotCheckOpen: true });
    });
    setState({ isBotCheckOpen: false });
    const { status, data } = readBotCheck(message);
    if (status === 'token') return data;
    if (isShown) logger.warn(`Turnstile Widget Error, ${data}`);
    return null;
  }

  function sendCode(phone: string, botCheckToken: string, isRepeated: boolean) {
    // He may have left, or corrected the number after a long silence.
    const isWanted = () => isShown && getState().phone === phone;
    return completeRequest(registrationByPhone(phone, botCheckToken), {
      onAnswer() {
        if (!isWanted()) return;
        openCodeStep(Date.now() + SMS_MILLISECONDS);
        if (isRepeated) toaster.success(i18n._('t911+/')); // Код успішно відправлено
      },
      onFailure(error) {
        if (!isWanted()) return;
        const { code, data } = unknownToError(error).payload;
        if (!EARLIER_CODE_HOLDS.includes(Number(code))) return toaster.bug(error);
        openCodeStep(Number(parseDate(String(data))));
      },
    });
  }

  async function askForCode({ isLocked = false, isRepeated = false } = {}) {
    const { phone, isSending } = getState();
    if (isSending) return;
    if (isLocked || phone.length < SHORTEST_PHONE) return warnOfPhone(i18n._('7+bvp9')); // Спочатку введіть Ваш номер телефону
    if (!REGEX_PHONE.test(phone)) return warnOfPhone(i18n._('5fWUsd')); // Перевірте введений номер телефону

    setState({ isSending: true });
    const token = await getBotCheckToken();
    const isAnswered = token !== null && (await sendCode(phone, token, isRepeated));
    setState({ isSending: false });
    if (!isAnswered) tellUnavailable();
  }

  return {
    store,
    /** The screen is there. Gives the function that tells that it has gone. */
    show() {
      isShown = true;
      return () => {
        isShown = false;
        answerBotCheck('');
      };
    },

    /** Another number needs another code. */
    setPhone(text: string) {
      const before = getState().phone;
      const phone = readTypedPhone(text, before);
      if (phone === before) return;
      closeCodeStep();
      setState({ phone });
    },
    setCode(code: string) {
      toaster.takeBack();
      setState({ code });
    },
    editPhone() {
      closeCodeStep();
      focusPhone();
    },
    endWait: () => setState({ waitEnd: 0 }),

    /** `isLocked`: the customer is signing in another way. */
    askForCode,
    async askAgain() {
      if (getState().waitEnd <= Date.now()) return askForCode({ isRepeated: true });
      toaster.info(i18n._('yQbEJt')); // Повторне відправлення коду підтвердження можливо кожні 3 хвилини
    },
    answerBotCheck: (message: string) => answerBotCheck(message),

    async activate() {
      const { phone, code, isActivating } = getState();
      if (isActivating) return;
      setState({ isActivating: true });
      const onAccepted = beginActivation();
      const isAnswered = await completeRequest(activatePhoneCode(phone, code), {
        async onAnswer(session) {
          await onAccepted(session, phone);
          if (staysAfterwards) closeCodeStep();
        },
        onFailure: toaster.bug,
      });
      setState({ isActivating: false });
      if (!isAnswered) tellUnavailable();
    },
  };
}

/** What the check's page has posted. What can't be read is an error, and may hold a token: the log must not see it. */
function readBotCheck(message: string): z.infer<typeof botCheckSchema> {
  try {
    return botCheckSchema.parse(JSON.parse(message));
  } catch {
    return { status: 'error', data: 'No data available' };
  }
}
