/*
 * Renders the form's inputs and operates them as a rider would, finding them by accessible name,
 * role or visible text, so labels and roles are tested along with the behaviour. Where a test
 * depends on the value changing, a small component holds it in state. The other tests pass a fixed
 * value and watch the callback or the props of the rendered field.
 */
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

/**
 * The third option has no label and is offered under its value. The last has an empty value, which
 * the picker leaves out in favour of its own empty option.
 */
const bikes = [
  { value: 'r80', label: 'R 80' },
  { value: 'gs', label: 'GS' },
  { value: 'xt' },
  { value: '', label: 'None' },
];

/**
 * Starts with "ada", which the email rule refuses. The props are spread last, so a test can
 * replace any default, even with undefined.
 */
function Email(props: InputProps) {
  const [value, setValue] = useState('ada');
  return <Input placeholder="E-mail" validator="email" value={value} onChangeText={setValue} {...props} />;
}

function Garage() {
  const [chosen, setChosen] = useState(bikes.slice(0, 1));
  return <MultiSelectPicker options={bikes} selectedOptions={chosen} onValueChange={setChosen} />;
}

test('a field shows the error of a wrong value only after the rider has left it', () => {
  const reported: boolean[] = [];
  renderInApp(<Email subtext="We never write" onValidityChange={(isValid) => reported.push(isValid)} />);
  const field = screen.getByLabelText('E-mail');
  const findError = () => screen.queryByRole('alert');
  // The validity is reported once on mounting, before the rider does anything.
  expect(reported).toEqual([false]);

  fireEvent(field, 'focus');
  // "ada@" is still wrong, but the field has the focus, so the subtext stays in place of an error.
  fireEvent.changeText(field, 'ada@');
  expect(findError()).toBeNull();
  expect(screen.getByText('We never write')).toBeVisible();

  fireEvent(field, 'blur');
  expect(findError()).toHaveTextContent('Please enter a valid email');
  expect(screen.queryByText('We never write')).toBeNull();

  // Once the field has been left, the error follows each change without another blur.
  fireEvent.changeText(field, 'ada@brumo.example');
  expect(findError()).toBeNull();
  fireEvent.changeText(field, '');
  expect(findError()).toBeVisible();
  // Only changes of the validity are reported: going from "ada" to "ada@" adds nothing, the full
  // address adds true and the empty text false.
  expect(reported).toEqual([false, true, false]);
});

test('a field says why it accepts no more letters', () => {
  // Without the email rule, an alert can only come from the length.
  renderInApp(<Email validator={undefined} maxLength={6} />);
  const field = screen.getByLabelText('E-mail');
  fireEvent(field, 'focus');
  expect(screen.queryByRole('alert')).toBeNull();
  // Exactly 6 characters, the maximum: the hint appears on reaching the limit, not on exceeding
  // it.
  fireEvent.changeText(field, 'ada@br');
  expect(field).toHaveProp('maxLength', 6);
  expect(screen.getByRole('alert')).toHaveTextContent('At most 6 characters');
});

test("the form's own error is shown immediately", () => {
  // No focus or blur happens here, unlike with the field's own rule, which has to wait for the
  // rider to leave.
  renderInApp(<Email errorMessage="This rider is here already" />);
  expect(screen.getByRole('alert')).toHaveTextContent('This rider is here already');
});

test('a password can be revealed, and the floating label is its accessible name', () => {
  renderInApp(<InputPassword floatingLabel placeholder="Password" value="brumbrum" />);
  const field = screen.getByLabelText('Password');
  expect(field).toHaveProp('secureTextEntry', true);
  expect(field).not.toHaveProp('placeholder');
  fireEvent.press(screen.getByRole('switch', { name: 'Show password' }));
  expect(field).toHaveProp('secureTextEntry', false);
});

test('a picker offers the options with a value, and an empty one unless that is hidden', () => {
  const onValueChange = jest.fn();
  // The selected value matches no option, so the button reads "Choose an option" after the label.
  const picker = { options: bikes, label: 'Bike', selectedValue: 'gone', onValueChange };
  const { rerender } = renderInApp(<Picker {...picker} />);
  fireEvent.press(screen.getByRole('button', { name: 'Bike, Choose an option' }));
  // Reads the wheel's items anew at each call, so that it also sees those after the rerender.
  const offered = () =>
    screen.getByLabelText('Bike').props.items.map(({ label }: { label: string }) => label);
  expect(offered()).toEqual(['Choose an option', 'R 80', 'GS', 'xt']);
  rerender(<Picker {...picker} hideDefaultOption />);
  expect(offered()).toEqual(['R 80', 'GS', 'xt']);
});

test('the option at which the wheel is closed is added to the selected ones', () => {
  renderInApp(<Garage />);
  fireEvent.press(screen.getByRole('button', { name: 'Choose an option' }));
  const wheel = screen.getByLabelText('Choose an option');
  expect(wheel.props.items).toHaveLength(3);
  // Turning the wheel alone selects nothing. GS appears among the chosen ones only after "Select"
  // is pressed.
  fireEvent(wheel, 'valueChange', 'gs');
  expect(screen.queryByText('GS')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Select' }));
  expect(screen.getByRole('button', { name: 'GS' })).toBeVisible();
});

test('a disabled group ignores taps, and so does the text beside a checkbox', async () => {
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
  // The disabled radio button still shows that it is checked.
  await user.press(screen.getByRole('radio', { name: 'Kilometres', checked: true }));
  await user.press(screen.getByText('I agree'));
  expect(onChange).not.toHaveBeenCalled();
  await user.press(screen.getByRole('checkbox', { name: 'I agree', checked: false }));
  // Both controls share the callback, so a single call proves that the two earlier presses did
  // nothing.
  expect(onChange).toHaveBeenCalledTimes(1);
});
