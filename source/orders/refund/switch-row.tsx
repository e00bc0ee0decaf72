import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { FormSwitch } from '../../components/forms/form-switch';
import { indent } from '../../components/theme/style.constants';
import { useRefundStyles } from './refund.styles';

type SwitchRowProps = {
  text: string;
  /** Shown right after `text`, as its continuation. */
  textElement?: ReactNode;
  value: boolean;
  onChange: (value: boolean) => void;
};

export function SwitchRow({ text, textElement, value, onChange }: SwitchRowProps) {
  const refundStyles = useRefundStyles();
  return (
    <View style={[refundStyles.panel, styles.row]}>
      <Text style={[refundStyles.text, styles.text]}>
        {text}
        {textElement}
      </Text>
      <FormSwitch aria-label={text} value={value} setValue={onChange} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: indent.default,
    paddingVertical: indent.doubleMiddle,
    paddingHorizontal: indent.default + indent.mini,
  },
  text: { flex: 1 },
});
