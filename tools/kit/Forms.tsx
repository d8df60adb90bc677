import { type ComponentType, useState } from 'react';
import { Checkbox } from '@/shared/forms/Checkbox';
import { ClearableInput } from '@/shared/forms/ClearableInput';
import { Input, type InputProps } from '@/shared/forms/Input';
import { InputEmail } from '@/shared/forms/InputEmail';
import { InputPassword } from '@/shared/forms/InputPassword';
import { MultiSelectPicker } from '@/shared/forms/MultiSelectPicker';
import { Picker } from '@/shared/forms/Picker';
import { PickerInput } from '@/shared/forms/PickerInput';
import { RadioGroup } from '@/shared/forms/RadioGroup';
import { ToggleInput } from '@/shared/forms/ToggleInput';
import { Body } from '@/shared/typography';
import { Group } from './Group';

const help = () => alert('Help');
const bikes = ['Boxer', 'Scrambler', 'Tourer'].map((label) => ({ label, value: label.toLowerCase() }));
const few = bikes.slice(0, 2).map((bike) => ({ ...bike, subtext: 'With two cylinders' }));

export function Forms() {
  const [isChecked, setChecked] = useState(false);
  const [several, setSeveral] = useState(bikes.slice(0, 1));
  const [bike, setBike] = useState('');
  return (
    <Group title="Forms">
      <Field label="Name" placeholder="What do you call it?" subtext="Riders see it in your garage" padding />
      <Field label="With help" value="R 80" onShowHelp={help} padding />
      <Field label="With an error" value="R 80" errorMessage="There is no such bike" padding />
      <Field label="Disabled" value="R 80" editable={false} padding />
      <Field label="Several lines" value={'One\nTwo'} multiline numberOfLines={3} padding />
      <Field naked placeholder="Naked" padding />
      <Field as={InputEmail} floatingLabel placeholder="Enter your email" validator="email" padding />
      <Field
        as={InputPassword}
        floatingLabel
        placeholder="Enter your password"
        validator="password"
        padding
      />
      <Field floatingLabel label="Floating" value="With a value" subtext="And a subtext" padding />
      <Clearable />
      <PickerInput label="Home area" value="Ghent, Belgium" onOpen={help} padding />
      <PickerInput placeholder="Home area" onOpen={help} subtext="Nothing chosen yet" padding />
      <Picker
        label="Bike"
        options={bikes}
        selectedValue={bike}
        onValueChange={setBike}
        subtext="One of several"
        padding
      />
      <Picker
        label="Disabled"
        options={bikes}
        selectedValue="boxer"
        onValueChange={setBike}
        disabled
        padding
      />
      <MultiSelectPicker
        label="Several bikes"
        options={bikes}
        selectedOptions={several}
        onValueChange={setSeveral}
        padding
      />
      <RadioGroup
        label="A few"
        subtext="All in sight"
        items={few}
        selected={bike}
        onChange={setBike}
        padding
      />
      <RadioGroup items={few} selected="boxer" onChange={setBike} disabled padding />
      <ToggleInput label="Notifications" header value={isChecked} onValueChange={setChecked} padding />
      <ToggleInput
        label="Likes"
        subtext="When somebody likes what you post"
        value={isChecked}
        onValueChange={setChecked}
      />
      <ToggleInput label="Disabled" value={isChecked} onValueChange={setChecked} disabled />
      <Checkbox
        accessibilityLabel="I ride with care"
        checked={isChecked}
        onPress={() => setChecked(!isChecked)}
      >
        <Body mb={0}>I ride with care, and with a helmet that fits me, and with gloves</Body>
      </Checkbox>
    </Group>
  );
}

/** A text field that keeps what is typed. */
function Field({
  as: Kind = Input,
  value: initialValue = '',
  ...input
}: InputProps & { as?: ComponentType<InputProps> }) {
  const [value, setValue] = useState(initialValue);
  return <Kind value={value} onChangeText={setValue} {...input} />;
}

function Clearable() {
  const [value, setValue] = useState('Text');
  return (
    <ClearableInput
      label="Clearable"
      value={value}
      onChangeText={setValue}
      onClear={() => setValue('')}
      padding
    />
  );
}
