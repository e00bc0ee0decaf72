import { PROMOCODE_APPLY_ERROR } from '../cart.constants';
import type { PromocodeAnswer } from '../prices/cart-order.model';
import { getPromocodeStatus, REGEX_PROMOCODE } from '../summary/promocodes.model';

/** What a customer does in the promocode sheet, and how far the order has come with it. */
export type PromocodeChoice = {
  /** Whether the typed code is the chosen one, and not that of a list. */
  isTyped: boolean;
  typed: string;
  /** Empty for none. */
  listed: string;
  inputError: 'empty' | 'malformed' | null;
  /** The code on the order. */
  applied: string;
  /** The order has got another code since the choice began. */
  isOutdated: boolean;
  /** The code that was handed over last, until its answer is in. */
  awaited: string | null;
  /** Of the latest recalculation. A code that is handed over wipes it away. */
  answer: PromocodeAnswer | null;
  isOpen: boolean;
};

export type ChoiceEvent =
  | { type: 'typed'; text: string }
  /** The field itself was chosen, with the text that it shows. */
  | { type: 'fieldChosen'; text: string }
  /** Of a list; empty for "no promocode". */
  | { type: 'chosen'; promocode: string }
  | { type: 'applyPressed' }
  /** Another code is on the order, or none. */
  | { type: 'orderChanged'; promocode: string }
  | { type: 'answered'; answer: PromocodeAnswer }
  | { type: 'opened' | 'closed' }
  | { type: 'customerLeft' };

/** The choice after an event, and what the sheet has to do about it. */
type ChoiceStep = {
  choice: PromocodeChoice;
  /** Put this code on the order. */
  handOver?: string;
  close?: boolean;
  /** Tell the customer why his code was refused: he no longer looks at the sheet. */
  explain?: number[];
};

export const startChoice = (applied: string): PromocodeChoice => ({
  isTyped: false,
  typed: '',
  listed: applied,
  inputError: null,
  applied,
  isOutdated: false,
  awaited: null,
  answer: null,
  isOpen: false,
});

/** Begins again with the code on the order. What is known of that code stays. */
const startAnew = (choice: PromocodeChoice, applied: string): PromocodeChoice => ({
  ...startChoice(applied),
  awaited: choice.awaited,
  answer: choice.answer,
  isOpen: choice.isOpen,
});

export const getChosenCode = ({ isTyped, typed, listed }: PromocodeChoice) => (isTyped ? typed : listed);

/** What the server found wrong with this code; null for any other code than the one that it was asked about. */
export const getErrorsOf = ({ answer }: PromocodeChoice, promocode: string) =>
  promocode !== '' && answer?.promocode === promocode ? answer.errors : null;

const isRefused = (choice: PromocodeChoice, promocode: string) =>
  getPromocodeStatus(getErrorsOf(choice, promocode)) === PROMOCODE_APPLY_ERROR;

export const isApplyDisabled = (choice: PromocodeChoice) =>
  choice.inputError !== null || isRefused(choice, getChosenCode(choice));

/** The answer to the chosen code is on its way. Another choice need not wait for it. */
export const isAwaited = (choice: PromocodeChoice) => choice.awaited === getChosenCode(choice);

function getInputError({ isTyped, typed }: PromocodeChoice) {
  if (!isTyped) return null;
  if (typed === '') return 'empty';
  return REGEX_PROMOCODE.test(typed) ? null : 'malformed';
}

function apply(choice: PromocodeChoice): ChoiceStep {
  const promocode = getChosenCode(choice);
  if (isApplyDisabled(choice) || isAwaited(choice)) return { choice };
  const inputError = getInputError(choice);
  if (inputError) return { choice: { ...choice, inputError } };
  // The order would not change, so no answer would come.
  if (promocode === choice.applied) return { choice, close: true };
  return { choice: { ...choice, awaited: promocode, answer: null }, handOver: promocode };
}

export function takeChoiceEvent(choice: PromocodeChoice, event: ChoiceEvent): ChoiceStep {
  switch (event.type) {
    case 'typed':
      return { choice: { ...choice, isTyped: true, typed: event.text, inputError: null } };

    case 'fieldChosen':
      return { choice: { ...choice, isTyped: true, typed: event.text } };

    case 'chosen': {
      const { promocode } = event;
      const typed = promocode === '' ? '' : choice.typed;
      return { choice: { ...choice, isTyped: false, typed, listed: promocode, inputError: null } };
    }

    case 'applyPressed':
      // Keyboards put a blank behind a word that they offer.
      return apply({ ...choice, typed: choice.typed.trim() });

    case 'orderChanged': {
      const { promocode } = event;
      if (promocode === choice.applied) return { choice };
      const isLost = choice.awaited !== null && choice.awaited !== promocode;
      const changed = { ...choice, applied: promocode, awaited: isLost ? null : choice.awaited };
      if (choice.isOpen) return { choice: { ...changed, isOutdated: true }, close: isLost };
      return { choice: startAnew(changed, promocode) };
    }

    case 'answered': {
      const { answer } = event;
      if (answer.promocode !== choice.awaited) return { choice: { ...choice, answer } };
      // Its answer is still to come, with the next prices.
      if (answer.isLost) return { choice: { ...choice, answer }, close: choice.isOpen };
      const answered = { ...choice, answer, awaited: null };
      if (!isRefused(answered, answer.promocode)) return { choice: answered, close: choice.isOpen };
      if (choice.isOpen) return { choice: answered };
      return { choice: startChoice(''), handOver: '', explain: answer.errors ?? [] };
    }

    case 'opened':
      return { choice: { ...choice, isOpen: true } };

    case 'closed': {
      if (choice.inputError || isRefused(choice, choice.applied)) return { choice: startChoice(''), handOver: '' };
      const closed = { ...choice, isOpen: false };
      return { choice: choice.isOutdated ? startAnew(closed, choice.applied) : closed };
    }

    case 'customerLeft':
      // Whoever comes next sees none of his codes.
      return { choice: { ...startChoice(''), isOpen: choice.isOpen }, close: choice.isOpen && choice.awaited !== null };
  }
}

/** A chosen code that stands in no list, as that of a newsletter, stands in the field. */
export function getField(choice: PromocodeChoice, listedCodes: string[]) {
  const { isTyped, typed, listed } = choice;
  const isForeign = !isTyped && listed !== '' && !listedCodes.includes(listed);
  return { isActive: isTyped || isForeign, text: isForeign ? listed : typed };
}
