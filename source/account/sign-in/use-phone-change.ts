import { useEffect } from 'react';
import { useStore } from 'zustand';
import { useUserContext } from '../../account-data/user.provider';
import { PHONE_NUNBER_LENGTH, REGEX_OTP_CODE } from '../../core/user/user.constants';
import type { createPhoneSteps } from './phone-steps';

/** In milliseconds. Gives the customer time to see the last digit and correct it. */
const ACTIVATION_DELAY = 1000;

/**
 * Returns the function that handles changes of the phone field. With `isOn`, the form needs no buttons: it starts with
 * the customer's phone number, and a complete number or code is sent automatically.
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
