import { FormatFreeInput, type InputProps } from './Input';

/** A field for an e-mail address, with the phone's keyboard and suggestions for one. */
export const InputEmail = (props: InputProps) => (
  <FormatFreeInput autoComplete="email" inputMode="email" {...props} />
);
