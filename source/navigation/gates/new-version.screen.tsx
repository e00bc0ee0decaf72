import { useEffect } from 'react';
import { Keyboard, Pressable, StyleSheet, Text, View } from 'react-native';
import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { Icon } from '../../components/icons/icon';
import { color, indent, pressableStyle } from '../../components/theme/style.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useToaster } from '../../core/toaster/toaster.provider';
import { buildSettings } from '../../platform/build-settings/build-settings';
import { IS_IOS } from '../../platform/device/device.constants';
import { links } from '../../platform/links/links';
import { useGateStyles } from './gate.styles';

const { playStoreLink: PLAY_STORE_LINK, appStoreLink: APP_STORE_LINK } = buildSettings;

type NewVersionProps = {
  type: 'critical' | 'optional';
  /** Puts the update off. */
  handleSetIsAppVersionChecked: () => void;
};

export function NewVersion({ type, handleSetIsAppVersionChecked }: NewVersionProps) {
  const { i18n } = useLocalesContext();
  const warning = useToaster((toaster) => toaster.warning);
  const gate = useGateStyles();
  const isCritical = type === 'critical';

  useEffect(() => Keyboard.dismiss(), []);

  async function openStorePage() {
    const address = IS_IOS ? APP_STORE_LINK : PLAY_STORE_LINK;
    try {
      if (await links.canOpen(address)) await links.open(address);
    } catch {
      warning(i18n._('bQyyhL')); // Не вдалося відкрити сторінку для оновлення додатку
    }
  }

  return (
    <View style={gate.screen}>
      <View style={gate.middle}>
        <View style={styles.circle}>
          <Icon name="megaphone" width={88} height={88} fill={color.dark} />
        </View>
        <View style={styles.words}>
          <Text role="heading" style={gate.heading}>
            {i18n._('lAA9ub') /* Маємо свіженьке оновлення! */}
          </Text>
          <Text style={gate.text}>
            {
              isCritical
                ? i18n._('SCf7SJ') // Обов’язково встановіть його, щоб забезпечити подальшу стабільну роботу додатку
                : i18n._('1+5B1T') // Встановіть його, щоб не пропустити нові функції та покращення
            }
          </Text>
        </View>
      </View>
      <Button primary onPress={() => void openStorePage()}>
        <ButtonText>{i18n._('0pv7vV') /* Оновити додаток */}</ButtonText>
      </Button>
      {!isCritical && (
        <Pressable
          role="button"
          onPress={handleSetIsAppVersionChecked}
          style={(state) => [gate.link, styles.later, pressableStyle(state)]}
        >
          <Text style={gate.text}>{i18n._('Ka18fO') /* Нагадати пізніше */}</Text>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 172,
    height: 172,
    borderRadius: 86,
    backgroundColor: color.yellowAccent,
  },
  words: { gap: indent.doubleMiddle },
  later: { marginTop: indent.medial },
});
