/*
 * Turns the name of a rule into an object that checks a value and words its error. The builder
 * looks the name up in one table, whose keys also form the type of the permitted names, so a new
 * rule needs its class and an entry there. Validators accept values of any type and keep nothing
 * between calls, apart from the bounds of the length rule.
 */
import { logger } from '@/core/logger';
import { I18n } from '@/localization';
import { textLimits } from '@/model/textLimits';
import * as textRules from './textRules';

export abstract class Validator {
  abstract validate(value: unknown): boolean;

  /** The rule's message in the current language, if it has one. */
  getMessage(): string | undefined {
    return undefined;
  }
}

/**
 * Both ends are included: with 2 and 30, texts of 2 and of 30 letters pass.
 */
export interface LengthBounds {
  readonly min: number;
  readonly max: number;
}

export class PasswordValidator extends Validator {
  /**
   * The functions in textRules don't use `this`, so they can be assigned directly.
   */
  override validate = textRules.password.isValid;
  override getMessage = textRules.password.getMessage;
}

export class UsernameValidator extends Validator {
  override validate = textRules.username.isValid;
  override getMessage = textRules.username.getMessage;
}

export class EmailValidator extends Validator {
  override validate = textRules.email.isValid;
  override getMessage = textRules.email.getMessage;
}

export class NumericValidator extends Validator {
  /** Accepts an empty field: whether it is required is another rule. */
  override validate(value: unknown) {
    // Null and undefined become an empty text, which the optional outer group accepts. " 1e3 " and
    // ".5" pass, while "1,5", "0x1f" and "e3" do not.
    return /^([+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?)?$/i.test(String(value ?? '').trim());
  }

  override getMessage = () => I18n.t('client.components.formInput.invalidNumber');
}

/** Accepts every value. */
export class TautologicalValidator extends Validator {
  override validate = () => true;
}

export class RequiredFieldValidator extends Validator {
  /**
   * Goes by truthiness: the texts " " and "0" pass, but the number 0 and false do not.
   */
  override validate = (value: unknown) => Boolean(value);
  override getMessage = () => I18n.t('client.components.formInput.invalidProductField');
}

export class LengthValidator extends Validator {
  constructor(private readonly bounds?: LengthBounds) {
    super();
  }

  /** Ignores whitespace around the text. */
  override validate(value: unknown) {
    // "  ab  " counts as 2, and an array counts its entries. Anything else has no length and is
    // refused.
    const length = lengthOf(typeof value === 'string' ? value.trim() : value);
    if (!this.bounds || length === undefined) return false;
    return length >= this.bounds.min && length <= this.bounds.max;
  }

  override getMessage = () => I18n.t('client.components.formInput.invalidLength', { ...this.bounds });
}

export class BioValidator extends Validator {
  /**
   * A missing bio counts as length 0 and passes. Surrounding whitespace counts, unlike in
   * LengthValidator.
   */
  override validate = (value: unknown) => (lengthOf(value) ?? 0) <= textLimits.bio;
  override getMessage = () => I18n.t('client.components.formInput.invalidBio');
}

/**
 * Undefined means "not countable", which is different from 0: each caller decides what to make of
 * it.
 */
const lengthOf = (value: unknown) =>
  typeof value === 'string' || Array.isArray(value) ? value.length : undefined;

const kinds = {
  password: PasswordValidator,
  username: UsernameValidator,
  email: EmailValidator,
  numeric: NumericValidator,
  exists: TautologicalValidator,
  required: RequiredFieldValidator,
  length: LengthValidator,
  bio: BioValidator,
} as const;

/** The names of the rules. */
export type ValidatorKind = keyof typeof kinds;

export class ValidatorBuilder {
  /** `params` are only for "length". An unknown rule accepts every value, so that its form can still be sent. */
  build(kind: ValidatorKind, params?: LengthBounds): Validator {
    // Checks own keys only, so that an inherited name such as "toString" counts as unknown.
    if (Object.hasOwn(kinds, kind)) return new kinds[kind](params);
    logger.warn(`Validation Error: ${kind} is an unsupported switch case`);
    return new TautologicalValidator();
  }
}
