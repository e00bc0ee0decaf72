import { useRef, type ReactNode } from 'react';
import { ScrollView, Text, View, type ScrollViewInstance } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { keyboard } from '../../platform/keyboard/keyboard';
import { Button } from '../buttons/button';
import { ButtonText } from '../buttons/button-text';
import { ModalizeEasyHeader } from '../sheets/modalize-easy-header';
import { color, font, GLOBAL_STYLES, indent, lineHeight } from '../theme/style.constants';
import { createStyle } from '../theme/theme.provider';

type FormScreenProps = {
  title: string;
  onClose: () => void;
  /** Shown above the fields. */
  attention?: ReactNode;
  /** The fields. */
  children: ReactNode;
  buttonText: string;
  isSecondary?: boolean;
  isBusy: boolean;
  onSubmit: () => void;
  /** Shown below the button. */
  note?: string;
  /** Called with the height of everything above the button. */
  onUpperPartHeight?: (height: number) => void;
};

/** A screen with a few fields. Its button stays above the keyboard, and the rest scrolls. */
export function FormScreen({
  title,
  onClose,
  attention,
  children,
  buttonText,
  isSecondary = false,
  isBusy,
  onSubmit,
  note,
  onUpperPartHeight,
}: FormScreenProps) {
  const styles = useStyles();
  const paddingBottom = Math.max(useSafeAreaInsets().bottom, keyboard.useCoveredHeight());

  const scroller = useRef<ScrollViewInstance>(null);
  const upperPartHeight = useRef(0);
  const handleUpperPartHeight = (height: number) => {
    // New fields have appeared, which may be below the visible area.
    if (upperPartHeight.current > 0 && height > upperPartHeight.current) scroller.current?.scrollToEnd();
    upperPartHeight.current = height;
    onUpperPartHeight?.(height);
  };

  return (
    // A tap on the button leaves the keyboard open, because the customer may have to correct a confirmation code that
    // was rejected.
    <View {...keyboard.keepFocusProps} style={[styles.screen, { paddingBottom }]}>
      <ScrollView
        ref={scroller}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        overScrollMode="never"
        onLayout={keyboard.revealFocusedField}
        onContentSizeChange={(_, height) => handleUpperPartHeight(height)}
        style={GLOBAL_STYLES.flex}
      >
        <ModalizeEasyHeader title={title} closeAction={onClose} isOnScreen />
        {attention !== undefined && (
          <View style={styles.attention}>
            <Text style={styles.attentionHeading}>👇</Text>
            <Text style={styles.attentionText}>{attention}</Text>
          </View>
        )}
        <View style={styles.fields}>{children}</View>
      </ScrollView>
      <View style={styles.bottom}>
        <Button primary={!isSecondary} secondary={isSecondary} isProgress={isBusy} onPress={onSubmit}>
          <ButtonText>{buttonText}</ButtonText>
        </Button>
        {note !== undefined && <Text style={styles.note}>{note}</Text>}
      </View>
    </View>
  );
}

const useStyles = createStyle(({ colorValue, insets, tone }) => ({
  screen: {
    flex: 1,
    paddingTop: insets.top,
    backgroundColor: colorValue(color.modalGrayBackground, color.colorBlockWhite),
  },
  attention: { gap: indent.small, paddingHorizontal: indent.default, paddingBottom: indent.doubleMiddle },
  attentionHeading: { fontSize: font.bigFont, textAlign: 'center' },
  attentionText: {
    fontSize: font.preDefaultFont,
    lineHeight: lineHeight.preDefault,
    textAlign: 'center',
    color: tone.ink,
  },
  fields: { backgroundColor: tone.block },
  bottom: { gap: indent.middle, padding: indent.default },
  note: {
    fontSize: font.smallFont,
    textAlign: 'center',
    color: tone.paleInk,
  },
}));
