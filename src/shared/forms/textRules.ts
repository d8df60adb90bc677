/*
 * Decides whether an email, a password or a username is acceptable, and words the refusal. The
 * length limits are read once, when the module loads, and go into both check and message, so the
 * two agree.
 */
import { configService } from '@/core/config/configService';
import { I18n } from '@/localization';

const config = configService.buildConfig;
/**
 * With `||`, a limit of 0 also falls back to the default.
 */
const minPasswordLength = config.MIN_PASSWORD_LENGTH || 6;
const minUsernameLength = config.MIN_USERNAME_LENGTH || 4;
const maxUsernameLength = config.MAX_USERNAME_LENGTH || 40;

/** The server's rules for the texts that riders sign up with. */
export const email = {
  // The domain needs a dot: "ada@brumo" is refused.
  isValid: (value: unknown) => typeof value === 'string' && /^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/.test(value),
  getMessage: () => I18n.t('client.components.formInput.invalidEmail'),
};

export const password = {
  // Spaces count here, whereas a username is trimmed first.
  isValid: (value: unknown) => typeof value === 'string' && value.length >= minPasswordLength,
  getMessage: () => I18n.t('client.components.formInput.invalidPassword', { minPasswordLength }),
};

export const username = {
  isValid(value: unknown) {
    const length = typeof value === 'string' ? value.trim().length : 0;
    return length >= minUsernameLength && length <= maxUsernameLength;
  },
  getMessage: () =>
    I18n.t('client.components.formInput.invalidUsername', { minUsernameLength, maxUsernameLength }),
};
