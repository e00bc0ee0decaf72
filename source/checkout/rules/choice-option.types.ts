/**
 * Free: can be chosen. Waiting: dimmed until the customer has chosen something else, to which a tap leads him.
 * Pending: dimmed until the shop has told whether it can be had; takes no tap.
 * Unavailable: takes no tap. What is not offered at all is not listed.
 */
export type OptionState = 'free' | 'waiting' | 'pending' | 'unavailable';

/** A way of delivery or payment as it is offered. */
export type ChoiceOption<Value extends string> = {
  value: Value;
  title: string;
  state: OptionState;
  /** Why it can't be had, else what it costs; may be empty. */
  note: string;
  /** The note is good news. */
  isAccented: boolean;
};
