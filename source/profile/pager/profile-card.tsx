import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useUserContext } from '../../account-data/user.provider';
import { color, font, HIT_SLOPS, indent, pressableStyle } from '../../components/theme/style.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { useNavigation } from '../../routing/navigation.model';
import { ActiveCardFace } from './card-faces';
import { DCInfoBlock } from './dc-info';

/** The customer's club card, with the customer's name and the card's number. */
export const ProfileCardBlock = memo(function ProfileCardBlock({ onPress }: { onPress: () => void }) {
  const { i18n } = useLocalesContext();
  const { navigate } = useNavigation();
  const card = useUserContext(({ user }) => user?.card);
  const holder = useUserContext(({ user }) => [user?.name, user?.surname].filter(Boolean).join(' '));
  const isPhoneConfirmed = useUserContext(({ user }) => Boolean(user?.phoneCodeConfirmed));

  return (
    <Pressable accessible={false} tabIndex={-1} testID="club-card" onPress={onPress}>
      <ActiveCardFace>
        <View style={styles.rows}>
          <Text numberOfLines={2} style={styles.holder}>
            {holder}
          </Text>
          <View style={styles.row}>
            <Text style={styles.number}>{card}</Text>
            <Pressable
              role="button"
              disabled={!isPhoneConfirmed}
              hitSlop={HIT_SLOPS.default}
              onPress={() => navigate('addEditDiscountScreen')}
              style={(state) => [!isPhoneConfirmed && styles.disabled, pressableStyle(state)]}
            >
              <Text style={styles.edit}>{i18n._('6x9mrt') /* Редагувати */}</Text>
            </Pressable>
          </View>
        </View>
        <DCInfoBlock />
      </ActiveCardFace>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  rows: {
    position: 'absolute',
    right: indent.default,
    bottom: indent.doubleMiddle,
    left: indent.default,
    gap: indent.mini,
  },
  row: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between', gap: indent.medial },
  holder: { fontSize: font.preDefaultFont, fontWeight: '500', color: color.grayLighter },
  number: { flexShrink: 1, fontSize: font.preDefaultFont, letterSpacing: 1, color: color.grayLighter },
  disabled: { opacity: 0.5 },
  edit: { fontSize: font.smallFont, color: color.grayLighter },
});
