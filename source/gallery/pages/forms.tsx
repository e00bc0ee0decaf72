import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CheckboxSquare } from '../../components/forms/checkbox-square';
import { DateInputForm } from '../../components/forms/date-input-form';
import { EasySwitchBlock } from '../../components/forms/easy-switch.block';
import { FormSwitch } from '../../components/forms/form-switch';
import { idCard, passport } from '../../components/forms/identity-document.constants';
import { SelectList } from '../../components/forms/select-list';
import { SwitcherInputBlock } from '../../components/forms/switcher-input.block';
import { TabsVertical } from '../../components/forms/tabs-vertical';
import { TextField } from '../../components/forms/text-field';
import { Icon } from '../../components/icons/icon';
import { Heading } from '../../components/text/heading';
import { color } from '../../components/theme/style.constants';
import { useLocalesContext } from '../../core/languages/locales.provider';
import { Sample } from '../sample';

const CITIES = [
  { value: 'kiev', label: 'Київ' },
  { value: 'lvov', label: 'Львів', labelInfo: '(3)' },
  { value: 'odessa', label: 'Одеса', disabled: true },
  { value: '', label: 'Not shown' },
];
const PAYMENTS = [
  { value: 'card', label: 'Card', type: 'card' },
  { value: 'fondyToken', label: '•••• 4242', type: 'card' },
  { value: 'monobank', label: 'In parts', type: 'monobank' },
];
const EMPTY_FORM = { name: '', city: 'kiev', document: '', birthday: '', news: false, call: false, consent: false };
const ignore = () => {};

export default function FormsPage() {
  const { i18n } = useLocalesContext();
  const [form, setForm] = useState(EMPTY_FORM);
  const change = (part: Partial<typeof form>) => setForm((latest) => ({ ...latest, ...part }));
  const documents = [
    { value: passport, type: passport, label: i18n._('gpM8NJ') }, // Паспорт
    { value: idCard, type: idCard, label: i18n._('C9Oinp') }, // ID-картка
  ];

  return (
    <>
      <Sample title="Text fields: empty, matching, not matching, locked, several lines without a border">
        <View>
          <TextField
            label="Name"
            placeholder="Олена"
            showValidation
            pattern={/^\p{L}{2,}$/u}
            value={form.name}
            onChangeText={(name) => change({ name })}
          />
          <TextField label="E-mail" showValidation defaultValue="olena@example.com" keyboardType="email-address" />
          <TextField label="Postcode" showValidation pattern={/^\d{5}$/} defaultValue="010" keyboardType="numeric" />
          <TextField label="Phone" value="+380 50 123 45 67" editable={false} />
          <TextField label="Comment" multiline maxHeight={66} isBorderHidden defaultValue={i18n._('SbJlGh')} />
        </View>
      </Sample>
      <Sample title="Date rows: empty, filled, with a leading icon and no arrow">
        <View>
          <DateInputForm title="Birthday" text={form.birthday} onChange={(birthday) => change({ birthday })} />
          <DateInputForm title="Date of issue" text="05.12.1990" onChange={ignore} />
          <DateInputForm title="Date of purchase" hideArrowRight onChange={ignore}>
            <Icon name="card" width={20} height={20} fill={color.gray} />
          </DateInputForm>
        </View>
      </Sample>
      <Sample title="Options: with a check, in orange without one">
        <SelectList options={CITIES} value={form.city} onChange={(city) => change({ city })} />
        <SelectList
          options={[
            { value: 'new', label: 'Newest' },
            { value: 'cheap', label: 'Cheapest' },
          ]}
          value="new"
          onChange={ignore}
          hideCheckIcon
          activeOrangeText
        />
      </Sample>
      <Sample title="Lists that fold to the choice">
        <TabsVertical
          list={documents}
          onPress={(value, previous, type) => change({ document: value === previous ? '' : type })}
        />
        <TabsVertical list={PAYMENTS} isVisa onPress={ignore} />
        <TabsVertical
          list={[{ value: 'fondyToken', label: '•••• 5454', type: 'card' }]}
          isMastercard
          onPress={ignore}
        />
      </Sample>
      <Sample title="Switches: in a box, in a row, locked on and off">
        <SwitcherInputBlock title="News" value={form.news} setValue={(news) => change({ news })} style={styles.box} />
        <EasySwitchBlock title="Call me" setValue={(call) => change({ call })} />
        <View style={styles.row}>
          <FormSwitch aria-label="Locked on" value isDisabled setValue={ignore} />
          <FormSwitch aria-label="Locked off" value={false} isDisabled setValue={ignore} />
        </View>
      </Sample>
      <Sample title="Checkboxes: empty, checked, with a cross" style={styles.row}>
        <CheckboxSquare
          aria-label="Consent"
          checked={form.consent}
          onPress={() => change({ consent: !form.consent })}
        />
        <CheckboxSquare aria-label="Checked" checked onPress={ignore} />
        <CheckboxSquare aria-label="Remove" close onPress={ignore} />
      </Sample>
      <Sample title="Headings">
        {([1, 2, 3, 4, 5] as const).map((level) => (
          <Heading key={level} level={level}>
            Level {level}
          </Heading>
        ))}
        <Heading level={2} center textOneLine>
          {i18n._('SbJlGh') /* Не вдалося завантажити список сезонів… */}
        </Heading>
      </Sample>
      <Sample title="What the form has been told">
        <Text testID="form-values" style={styles.values}>
          {JSON.stringify(form, null, 1)}
        </Text>
      </Sample>
    </>
  );
}

const styles = StyleSheet.create({
  box: { marginBottom: 0 },
  row: { flexDirection: 'row', gap: 24 },
  values: { color: color.gray },
});
