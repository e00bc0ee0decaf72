/*
 * Shows the bonus blocks for several made-up balances, one below another. The blocks get no
 * balance as a prop: Customer puts a store with the wanted bonuses into userContext around them,
 * and whatever else that store holds is copied from the app's own. The constants and small
 * builders above the page make the balances, from many entries to null.
 */
import { use, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { createStore } from 'zustand';
import { userContext } from '../../account/store/user.provider';
import { color, indent } from '../../components/theme/style.constants';
import type { BonusItem, Bonuses } from '../../core/user/user.schema';
import { BonusesEmptyBlock } from '../../profile/bonuses/bonuses-empty';
import { BonusesBlock } from '../../profile/bonuses/bonuses-page';
import { SwiperBonusesBlock } from '../../profile/bonuses/swiper-bonuses';
import { Sample } from '../sample';

const part = (bonusLeft: number) => ({ bonusLeft, endDate: '01.02.2027', endDateTime: '2027-02-01' });
/**
 * The "С" in these three keys is the Cyrillic letter, written as an escape because it looks just
 * like the Latin one. Typed in Latin, the keys would be different properties and the amount to
 * come would be missing from the sample.
 */
const toCome = (amount: number) => ({
  'willBe\u0421harged': amount,
  'willBe\u0421hargedDate': '05.01.2027',
  'willBe\u0421hargedDateTime': '2027-01-05',
});
/**
 * The cast lets a sample leave out any other fields of a BonusItem. MANY passes a gain, a loss, a
 * loss with is_ttl set to 1, and a change of zero.
 */
const change = (bonus_change: number, is_ttl = 0) =>
  ({ bonus_change, is_ttl, eventDate: '28.12.2026', eventTime: '10:30' }) as BonusItem;

const MANY: Bonuses = {
  bonus: 12_345.5,
  bonusesLeft: [part(12_345.5), part(1250)],
  ...toCome(1250),
  items: [change(1250), change(-12_345.5), change(-1250, 1), change(0)],
};

/** The bonuses of customers who have more, or less, than those of the shop server. */
export default function BonusesPage() {
  return (
    <>
      <Sample title="Summary: many, to come, none, loading" style={styles.ground}>
        <Customer bonuses={MANY}>
          <SwiperBonusesBlock isLoading={false} />
        </Customer>
        <Customer bonuses={toCome(31)}>
          <SwiperBonusesBlock isLoading={false} />
        </Customer>
        <Customer bonuses={null}>
          <SwiperBonusesBlock isLoading={false} />
          <SwiperBonusesBlock isLoading />
        </Customer>
      </Sample>
      <Sample title="Many" style={styles.wide}>
        <Customer bonuses={MANY}>
          <BonusesBlock />
        </Customer>
      </Sample>
      <Sample title="None" style={styles.wide}>
        <Customer bonuses={null}>
          <BonusesBlock />
        </Customer>
      </Sample>
      <Sample title="Without a club card" style={styles.wide}>
        <BonusesEmptyBlock />
      </Sample>
    </>
  );
}

function Customer({ bonuses, children }: { bonuses: Bonuses | null; children: ReactNode }) {
  const app = use(userContext)!;
  // The initializer runs once per mounted Customer, so the store keeps the app's state as it was
  // then. Later changes in the app's store, or another bonuses prop, don't reach it.
  const [store] = useState(() => createStore(() => ({ ...app.getState(), bonuses })));
  return (
    <userContext.Provider value={store}>
      <View style={styles.pieces}>{children}</View>
    </userContext.Provider>
  );
}

const styles = StyleSheet.create({
  ground: { gap: indent.extraLarge, padding: indent.default, backgroundColor: color.vanilla },
  pieces: { gap: indent.extraLarge },
  // As wide as the window, which the samples' insets would narrow.
  wide: { marginHorizontal: -indent.default },
});
