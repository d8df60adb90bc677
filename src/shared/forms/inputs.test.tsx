import { fireEvent, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { renderInApp } from '../../../test/render';
import { Checkbox } from './Checkbox';
import { Input, type InputProps } from './Input';
import { InputPassword } from './InputPassword';
import { MultiSelectPicker } from './MultiSelectPicker';
import { Picker } from './Picker';
import { RadioGroup } from './RadioGroup';

const bikes = [
  { value: 'r80', label: 'R 80' },
  { value: 'gs', label: 'GS' },
  { value: 'xt' },
  { value: '', label: 'None' },
];

function Email(props: InputProps) {
  const [value, setValue] = useState('ada');
  return <Input placeholder="E-mail" validator="email" value={value} onChangeText={setValue} {...props} />;
}

function Garage() {
  const [chosen, setChosen] = useState(bikes.slice(0, 1));
  return <MultiSelectPicker options={bikes} selectedOptions={chosen} onValueChange={setChosen} />;
}

test('a field speaks up about a wrong value only once the rider has left it', () => {
  const heard: boolean[] = [];
  renderInApp(<Email subtext="We never write" onValidityChange={(isValid) => heard.push(isValid)} />);
  const field = screen.getByLabelText('E-mail');
  const complaint = () => screen.queryByRole('alert');
  expect(heard).toEqual([false]);

  fireEvent(field, 'focus');
  fireEvent.changeText(field, 'ada@');
  expect(complaint()).toBeNull();
  expect(screen.getByText('We never write')).toBeVisible();

  fireEvent(field, 'blur');
  expect(complaint()).toHaveTextContent('Please enter a valid email');
  expect(screen.queryByText('We never write')).toBeNull();

  fireEvent.changeText(field, 'ada@brumo.example');
  expect(complaint()).toBeNull();
  fireEvent.changeText(field, '');
  expect(complaint()).toBeVisible();
  expect(heard).toEqual([false, true, false]);
});

test('a field says why it takes no more letters', () => {
  renderInApp(<Email validator={undefined} maxLength={6} />);
  const field = screen.getByLabelText('E-mail');
  fireEvent(field, 'focus');
  expect(screen.queryByRole('alert')).toBeNull();
  fireEvent.changeText(field, 'ada@br');
  expect(field).toHaveProp('maxLength', 6);
  expect(screen.getByRole('alert')).toHaveTextContent('At most 6 characters');
});

test("the form's own message comes at once", () => {
  renderInApp(<Email errorMessage="This rider is here already" />);
  expect(screen.getByRole('alert')).toHaveTextContent('This rider is here already');
});

test('a password is shown on demand, and its floating label is its name', () => {
  renderInApp(<InputPassword floatingLabel placeholder="Password" value="brumbrum" />);
  const field = screen.getByLabelText('Password');
  expect(field).toHaveProp('secureTextEntry', true);
  expect(field).not.toHaveProp('placeholder');
  fireEvent.press(screen.getByRole('switch', { name: 'Show password' }));
  expect(field).toHaveProp('secureTextEntry', false);
});

test('a picker offers what has a value, and nothing chosen unless that is hidden', () => {
  const onValueChange = jest.fn();
  const picker = { options: bikes, label: 'Bike', selectedValue: 'gone', onValueChange };
  const { rerender } = renderInApp(<Picker {...picker} />);
  fireEvent.press(screen.getByRole('button', { name: 'Bike, Choose an option' }));
  const offered = () =>
    screen.getByLabelText('Bike').props.items.map(({ label }: { label: string }) => label);
  expect(offered()).toEqual(['Choose an option', 'R 80', 'GS', 'xt']);
  rerender(<Picker {...picker} hideDefaultOption />);
  expect(offered()).toEqual(['R 80', 'GS', 'xt']);
});

test('of several options, the one that the wheel stands at when it is closed joins the chosen ones', () => {
  renderInApp(<Garage />);
  fireEvent.press(screen.getByRole('button', { name: 'Choose an option' }));
  const wheel = screen.getByLabelText('Choose an option');
  expect(wheel.props.items).toHaveLength(3);
  fireEvent(wheel, 'valueChange', 'gs');
  expect(screen.queryByText('GS')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Select' }));
  expect(screen.getByRole('button', { name: 'GS' })).toBeVisible();
});

test('a group that is disabled does not answer, and the text beside a checkbox never does', async () => {
  const user = userEvent.setup();
  const onChange = jest.fn();
  renderInApp(
    <>
      <RadioGroup items={[{ value: 'km', label: 'Kilometres' }]} selected="km" onChange={onChange} disabled />
      <Checkbox checked={false} onPress={onChange} accessibilityLabel="I agree">
        <Text>I agree</Text>
      </Checkbox>
    </>,
  );
  await user.press(screen.getByRole('radio', { name: 'Kilometres', checked: true }));
  await user.press(screen.getByText('I agree'));
  expect(onChange).not.toHaveBeenCalled();
  await user.press(screen.getByRole('checkbox', { name: 'I agree', checked: false }));
  expect(onChange).toHaveBeenCalledTimes(1);
});
