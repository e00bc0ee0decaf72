import { Trans } from '@lingui/react';
import { StyleSheet, Text, View } from 'react-native';
import { useUserContext } from '../../account-data/user.provider';
import { Button } from '../../components/buttons/button';
import { ButtonText } from '../../components/buttons/button-text';
import { Heading } from '../../components/text/heading';
import { color, font, indent } from '../../components/theme/style.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useNavigation } from '../../routing/navigation.model';
import { NotActiveCardFace } from './card-faces';
import { findCardForm } from './card-form.model';
import { DC_WIDTH } from './card-geometry.constants';
import { DCInfoBlock } from './dc-info';

/** Shown instead of the club card until the customer has one. */
export function GetCardBanner() {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  const form = useUserContext(({ user }) => findCardForm(user));
  const line = <Text style={styles.line} />;

  return (
    <NotActiveCardFace>
      <View style={styles.content}>
        <Heading level={2} center styleText={styles.ink}>
          {i18n._('OKYX4y') /* Клубна картка */}
        </Heading>
        <View>
          {/* Додайте або отримайте клубну картку / для збільшення знижок */}
          <Trans id="kgrBd+" components={{ 0: line, 1: line }} />
        </View>
        <Button primary onPress={() => form && navigate(form)} style={styles.button}>
          <ButtonText>{i18n._('o3HSqa') /* Отримати картку */}</ButtonText>
        </Button>
      </View>
      <DCInfoBlock />
    </NotActiveCardFace>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: indent.doubleMiddle },
  ink: { color: color.dark },
  line: { fontSize: font.middleFont, textAlign: 'center', color: color.dark },
  button: { width: DC_WIDTH - 88, height: 49 },
});
