/*
 * Lets the promocodes sheet be tried without a real order. The page plays the sheet's owner: it
 * keeps the current code, the answer and the open state, and replies to a new code after a second
 * with the outcome chosen in the list. The offers come from a store that copies the surrounding
 * cart's state and replaces its promocodes.
 */
import { use, useState } from 'react';
import { createStore } from 'zustand';
import type { Promocode } from '../../cart/cart.schema';
import type { PromocodeAnswer } from '../../cart/prices/cart-order.model';
import { PromocodesModal } from '../../cart/promocodes/promocodes.modal';
import { cartContext } from '../../cart/store/cart.provider';
import { SelectList } from '../../components/forms/select-list';
import { useBoolean } from '../../components/use-boolean';
import { NoteText } from '../note-text';
import { Sample } from '../sample';
import { SampleButton } from '../sample-button';

const offer = (promo: string, discount: number, description: string, personal = false): Promocode => ({
  promo,
  discount,
  description,
  start_date: '',
  end_date: '',
  with_dc: 0,
  personal,
});

const LONG_TEXT =
  '−20 % на взуття, одяг та аксесуари за повною ціною, якщо у вашому кошику є щонайменше дві речі для бігу';

const OFFERS = {
  promocodes: [
    offer('SPORT15', 180, '−15 % на товари за повною ціною'),
    offer('AVERYLONGPROMOCODEFORTHOSEWHORUN2026', 12_480.5, LONG_TEXT),
    offer('RAZOM20', 0, '−20 % на замовлення від 15 000 грн'),
    offer('BIHAYMO', 0, LONG_TEXT),
  ],
  personalPromocodes: [
    offer('SVYATO20', 1440, '−20 % до вашого свята', true),
    offer('VIDHUK3', 216, '−3 % за відгук', true),
  ],
};

/**
 * The keys are both the choices in the list and their labels. An empty array means no errors, and
 * null means that the request itself failed.
 */
const ANSWERS: Record<string, number[] | null> = {
  accepted: [],
  partly: [4007],
  refused: [4004],
  'refused for two reasons': [4002, 4007],
  failed: null,
};
const options = Object.keys(ANSWERS).map((value) => ({ value, label: value }));

/** The sheet without a cart: its owner answers after a second. */
export default function PromocodesPage() {
  const app = use(cartContext)!;
  // Made once per mount; OFFERS comes last so that it replaces the copied lists.
  const [store] = useState(() => createStore(() => ({ ...app.getState(), ...OFFERS })));
  const [isOpen, sheet] = useBoolean();
  const [kind, setKind] = useState('accepted');
  const [promocode, setPromocode] = useState('');
  const [personalCode, setPersonalCode] = useState<string>();
  const [answer, setAnswer] = useState<PromocodeAnswer | null>(null);

  // The code is set at once and the answer follows. With 'partly' chosen, SPORT15 stays on the
  // order and is answered with [4007]; with 'failed' the errors are null and the code goes back to
  // empty. The timer keeps the outcome chosen at the time of the call, so changing the list during
  // that second has no effect on it.
  const recalculate = (next: string) => {
    setPromocode(next);
    // An unchanged code gets no new answer. The comparison still sees the former code, because
    // setting state does not alter the variable of this render.
    if (next === promocode) return;
    setTimeout(() => {
      // Taking the code away succeeds whatever outcome is chosen.
      const errors = next ? ANSWERS[kind]! : [];
      setAnswer({ promocode: next, errors });
      if (errors === null) setPromocode('');
    }, 1000);
  };
  // Without an argument this clears the personal code, so the plain button opens the sheet with
  // none.
  const open = (code?: string) => {
    setPersonalCode(code);
    sheet.on();
  };
  const close = () => {
    setPersonalCode(undefined);
    sheet.off();
  };

  return (
    <cartContext.Provider value={store}>
      <Sample title="PromocodesModal">
        <SampleButton name="Promocodes" onPress={() => open()} />
        <SampleButton name="With a personal code" onPress={() => open('SVYATO20')} />
        <SampleButton name="With a code that gives nothing" onPress={() => open('RAZOM20')} />
        <NoteText>{`On the order: ${promocode || 'no code'}`}</NoteText>
      </Sample>
      <Sample title="The next code will be">
        <SelectList options={options} value={kind} onChange={(value) => setKind(value)} />
      </Sample>
      <PromocodesModal
        isOpen={isOpen}
        onClose={close}
        currentPromocode={promocode}
        promocodeAnswer={answer}
        callbackPromocode={recalculate}
        initialPromocode={personalCode}
      />
    </cartContext.Provider>
  );
}
