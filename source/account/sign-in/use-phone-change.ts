import { useEffect } from 'react';
import { useStore } from 'zustand';
import { useUserContext } from '../../account-data/user.provider';
import { PHONE_NUNBER_LENGTH, REGEX_OTP_CODE } from '../../core/user/user.constants';
import type { createPhoneSteps } from './phone-steps';

/** Lets the customer see his last digit, and correct it. */
const ACTIVATION_DELAY = 1000;

/**
 * The steps without a button: they begin with the customer's number, and what he has typed in full is sent by itself.
 * Gives what a change of the phone field does.
 */
export function usePhoneChange(steps: ReturnType<typeof createPhoneSteps>, isOn: boolean) {
  const ownPhone = useUserContext(({ user }) => user?.phone);
  useEffect(() => {
    if (isOn && ownPhone) steps.setPhone(ownPhone);
  }, [isOn, ownPhone, steps]);

  const code = useStore(steps.store, (held) => held.code);
  useEffect(() => {
    if (!isOn || !REGEX_OTP_CODE.test(code)) return;
    const timer = setTimeout(steps.activate, ACTIVATION_DELAY);
    return () => clearTimeout(timer);
  }, [isOn, code, steps]);

  return (text: string) => {
    const { phone: before } = steps.store.getState();
    steps.setPhone(text);
    const { phone } = steps.store.getState();
    if (isOn && phone.length === PHONE_NUNBER_LENGTH && ![before, ownPhone].includes(phone)) void steps.askForCode();
  };
}
