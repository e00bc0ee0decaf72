/*
 * Demonstrates the bottom sheet in several configurations, each with its own button and its own
 * open state. The page describes the variants as partial props and hands them to a wrapper, which
 * adds a default title, a footer and the close handling. What the sheets report travels back up:
 * the page counts the closings of all variants together and shows the last position that was told.
 */
import { useState, type ComponentProps, type ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { TextField } from '../../components/forms/text-field';
import { BottomSheetModal } from '../../components/sheets/bottom-sheet.modal';
import { useModalState } from '../../components/sheets/use-modal-state';
import { color, indent } from '../../components/theme/style.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useToaster } from '../../core/toaster/toaster.provider';
import { Sample } from '../sample';
import { SampleButton } from '../sample-button';
import { SampleRows } from '../sample-rows';

/**
 * The modal's props are partial because the wrapper fills in the open state, the close handler and
 * the defaults. Only the name, which is also the React key and so must be unique, and the content
 * are required.
 */
type Variant = Partial<ComponentProps<typeof BottomSheetModal>> & { name: string; children: ReactNode };

export default function SheetsPage() {
  const { i18n } = useLocalesContext();
  const success = useToaster((toaster) => toaster.success);
  // One count for all the sheets. It is raised with an updater function, so closings that are
  // reported together are all counted.
  const [ends, setEnds] = useState(0);
  const [position, setPosition] = useState('');
  // Changes the height of the fitted sheet while it is open: two taps on "More" go from 2 to 5 to
  // 8 rows, and "Fewer" returns to 2.
  const [rows, setRows] = useState(2);

  // Built anew on each render, because the content of the fitted sheet depends on the current
  // number of rows. Moving this to module level would freeze it.
  const variants: Variant[] = [
    {
      name: 'Fitted',
      adjustToContentHeight: true,
      children: (
        <>
          <SampleRows count={rows} />
          <View style={styles.actions}>
            <SampleButton name="More" onPress={() => setRows(rows + 3)} />
            <SampleButton name="Fewer" onPress={() => setRows(2)} />
            <SampleButton name="Toast" onPress={() => success(i18n._('L8UiTC') /* Кошик порожній */)} />
          </View>
        </>
      ),
    },
    {
      name: 'Long',
      title: `${i18n._('SbJlGh')} `.repeat(2), // Не вдалося завантажити список сезонів…
      headerComponent: <Text style={styles.note}>40 rows</Text>,
      children: <SampleRows count={40} />,
    },
    { name: 'Two stops', snapPoint: 360, setModalPosition: setPosition, children: <SampleRows count={40} /> },
    {
      name: 'Own list',
      modalTopOffset: 200,
      otherProps: { hasOwnScrolling: true },
      children: (
        <ScrollView testID="own-list">
          <SampleRows count={40} />
        </ScrollView>
      ),
    },
    {
      name: 'Form',
      adjustToContentHeight: true,
      children: [1, 2, 3, 4, 5, 6].map((number) => <TextField key={number} label={`Field ${number}`} />),
    },
    {
      name: 'Bare',
      clear: true,
      adjustToContentHeight: true,
      FooterComponent: undefined,
      FloatingComponent: <Text style={[styles.note, styles.floating]}>Floating</Text>,
      children: [color.yellowAccent, color.attentionInfoBlock].map((backgroundColor) => (
        <View key={backgroundColor} style={[styles.tile, { backgroundColor }]} />
      )),
    },
  ];

  return (
    <>
      <Sample title="Sheets that a screen holds" row>
        {variants.map((variant) => (
          <SheetSample key={variant.name} {...variant} onEnd={() => setEnds((count) => count + 1)} />
        ))}
      </Sample>
      <Sample title="What the owner has heard">
        <Text style={styles.heard}>Closed: {ends}</Text>
        <Text style={styles.heard}>Position: {position}</Text>
      </Sample>
    </>
  );
}

/**
 * Takes the name and the end handler out, so that the rest can go to the modal as it is. The rest
 * is spread last and overrides the defaults: "Long" replaces the title, and "Bare" removes the
 * footer by setting it explicitly to undefined.
 */
function SheetSample({ name, onEnd, ...props }: Variant & { onEnd: () => void }) {
  const { i18n } = useLocalesContext();
  const [isOpen, { open, close }] = useModalState();
  const [wavers, setWavers] = useState(0);
  // Flips the open state quickly to show whether the sheet ends up where the last call put it. The
  // sequence ends with open, so the sheet should be open when the count goes up.
  const waver = async () => {
    for (const change of [close, open, close, open]) {
      change();
      // The promise's resolve function serves as the frame callback, so each change gets a frame
      // before the next. Without the pause the four calls would be batched, and only the last
      // would be seen.
      await new Promise(requestAnimationFrame);
    }
    setWavers(wavers + 1);
  };

  return (
    <>
      <SampleButton name={name} onPress={open} />
      {wavers > 0 && <Text style={styles.heard}>Wavered: {wavers}</Text>}
      <BottomSheetModal
        title={i18n._('PhlY0e') /* Умови акції */}
        isOpen={isOpen}
        onClosed={() => {
          // Brings the state back in line when the sheet was closed by something other than the
          // footer's button. If the flag stayed true, the next tap on the sample would change
          // nothing.
          close();
          onEnd();
        }}
        FooterComponent={
          <View style={styles.actions}>
            <SampleButton name="Close and open twice" onPress={waver} />
            <Button primary onPress={close} style={styles.done}>
              <ButtonText>{i18n._('DBuMFS') /* Готово */}</ButtonText>
            </Button>
          </View>
        }
        {...props}
      />
    </>
  );
}

const styles = StyleSheet.create({
  actions: { flexDirection: 'row', gap: indent.medial, padding: indent.default },
  done: { flex: 1 },
  note: { padding: indent.medial, textAlign: 'center', color: color.gray },
  floating: { position: 'absolute', right: 0, color: color.dark },
  tile: { flex: 1, height: 200 },
  heard: { color: color.gray },
});
