/*
 * Renders the barcode drawer once for each kind of code, and once for an answer that never comes.
 * Each Drawer wraps its block in a user store of its own, whose getBarcode is replaced by a canned
 * one, so the samples don't overwrite each other's barcode or the app's.
 */
import { use, useState } from 'react';
import { StyleSheet } from 'react-native';
import { createStore } from 'zustand';
import { userContext } from '../../account/store/user.provider';
import { color } from '../../components/theme/style.constants';
import type { CardBarcode } from '../../core/user/user.schema';
import { BarcodeBlock } from '../../profile/barcode/barcode-drawer';
import { Sample } from '../sample';

const NEVER = '2099-12-31T00:00:00Z';

/**
 * The keys serve as sample titles and as React keys, so they must differ. The first two codes have
 * 13 and 14 digits.
 */
const codes: Record<string, CardBarcode> = {
  'an odd number of digits': { barcode: '4820000123456', endTime: NEVER },
  'an even number of digits': { barcode: '48200001234567', endTime: NEVER },
  letters: { barcode: 'ZK-48200-abc', endTime: NEVER },
  'a sign that no barcode carries': { barcode: 'ї', endTime: NEVER },
  'a code that has run out': { barcode: '4820000123456', endTime: '2020-01-01T00:00:00Z' },
};

/** The drawer under the club card, for what the server may send. */
export default function CardBarcodePage() {
  return (
    <>
      {Object.entries(codes).map(([title, code]) => (
        <Drawer key={title} title={title} getBarcode={async () => code} />
      ))}
      <Drawer title="no answer yet" getBarcode={() => new Promise(() => {})} />
    </>
  );
}

function Drawer({ title, getBarcode }: { title: string; getBarcode: () => Promise<CardBarcode> }) {
  const app = use(userContext)!;
  const [store] = useState(() =>
    createStore<ReturnType<typeof app.getState>>((setState) => ({
      ...app.getState(),
      // Inside the body, getBarcode means the prop of Drawer, not this method, since a method's
      // name is no variable in its own scope; hence no recursion. The answer goes into this store
      // before it is returned. With the promise that never settles, neither happens.
      async getBarcode() {
        const barcode = await getBarcode();
        setState({ barcode });
        return barcode;
      },
    })),
  );
  return (
    <userContext.Provider value={store}>
      <Sample title={title} style={styles.card}>
        <BarcodeBlock isShow />
      </Sample>
    </userContext.Provider>
  );
}

const styles = StyleSheet.create({ card: { alignItems: 'center', backgroundColor: color.green } });
