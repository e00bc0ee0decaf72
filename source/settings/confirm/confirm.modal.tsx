import { useEffect, type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { useBackKey } from '../../components/frame/use-back-key';
import { useCloseScreen } from '../../components/frame/use-close-screen';
import { useIsScreenFocused } from '../../components/frame/use-is-screen-focused';
import { ModalizeEasyHeader } from '../../components/sheets/modalize-easy-header';
import { GLOBAL_STYLES, indent } from '../../components/theme/style.constants';
import { createStyle } from '../../components/theme/theme.provider';
import { useBoolean } from '../../components/use-boolean';
import { useLocalesContext } from '../../core/languages/locales.provider';
import type { ScreenProps } from '../../routing/route.types';

type ConfirmModalProps = {
  navigation: ScreenProps<'confirmDeleteProfile'>['navigation'];
  title: string;
  children: ReactNode;
  confirmationText: string;
  notConfirmText?: string;
  /** Has to end by calling `done`, which closes the screen, or `cancel`, which lets the customer choose again. */
  onPressConfirm: (done: () => void, cancel: () => void) => void;
};

/**
 * Explains the consequences of a step that can't be undone, and asks for confirmation. While the step is running, the
 * buttons are disabled and the screen can't be closed.
 */
export function ConfirmModal({
  navigation,
  title,
  children,
  confirmationText,
  notConfirmText,
  onPressConfirm,
}: ConfirmModalProps) {
  const { i18n } = useLocalesContext();
  const styles = useStyles();
  const close = useCloseScreen();
  const [isBusy, busy] = useBoolean();

  useEffect(() => navigation.setOptions({ gestureEnabled: !isBusy }), [navigation, isBusy]);
  useBackKey(useIsScreenFocused() && isBusy, () => {});

  const confirm = () => {
    busy.on();
    onPressConfirm(() => {
      busy.off();
      close();
    }, busy.off);
  };

  return (
    <View style={styles.screen}>
      <ModalizeEasyHeader title={title} closeAction={close} isCloseDisabled={isBusy} isOnScreen />
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={GLOBAL_STYLES.flex}
        contentContainerStyle={styles.content}
      >
        {children}
      </ScrollView>
      <View style={styles.buttons}>
        <Button secondary isProgress={isBusy} onPress={confirm}>
          <ButtonText>{confirmationText}</ButtonText>
        </Button>
        <Button whiteBordered disabled={isBusy} onPress={close}>
          <ButtonText>{notConfirmText ?? i18n._('37XXzn') /* Не зараз */}</ButtonText>
        </Button>
      </View>
    </View>
  );
}

const useStyles = createStyle(({ insets, tone }) => ({
  screen: {
    flex: 1,
    paddingTop: insets.top,
    paddingBottom: insets.bottom,
    backgroundColor: tone.surface,
  },
  content: { paddingVertical: indent.big },
  buttons: { gap: indent.doubleMiddle, padding: indent.default },
}));
