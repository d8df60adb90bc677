/** @localServices */
import { screen } from '@testing-library/react-native';
import { configContext } from '@/core/config/ConfigProvider';
import { configService } from '@/core/config/configService';
import { ConsumableType, PopupFormKeys } from '@/model/guidance';
import type { Consumable } from '@/model/records';
import { actAs } from '../../../test/actAs';
import { stageFault } from '../../../test/localServices';
import { openScreens } from '../../../test/openScreens';
import { until } from '../../../test/until';
import { ConsumablePopupForm } from './ConsumablePopupForm';
import { tooltipContext } from './TooltipStateProvider';

/**
 * `formUrl` and `formIsEnabled` hold the names of configuration entries, not the address and the
 * flag themselves.
 */
const survey: Consumable = {
  key: PopupFormKeys.FEEDBACK_V2,
  type: ConsumableType.POPUPFORM,
  priority: 1,
  data: { config: { formUrl: 'TYPEFORM_URL_FEEDBACK', formIsEnabled: 'FEEDBACK_FORM_ENABLED' } },
};

/**
 * Takes the place of the provider's `remove`, so a call would mean that the survey was marked as
 * seen.
 */
const remove = jest.fn();
/**
 * Provides the survey directly, without loading it from the server. The flag has to be true here,
 * or the form would never open.
 */
const Feed = () => (
  <configContext.Provider value={{ ...configService.unsafeConfig(), FEEDBACK_FORM_ENABLED: true }}>
    <tooltipContext.Provider value={{ available: [survey], remove }}>
      <ConsumablePopupForm />
    </tooltipContext.Provider>
  </configContext.Provider>
);

test('a survey that the service does not have disappears, and does not count as seen', async () => {
  await actAs('ada');
  await stageFault('GET embed.typeform.com/forms/feedback', { status: 404 });
  openScreens({ Main: Feed }, [{ name: 'Main' }]);
  await until(() => screen.getByLabelText('Typeform'));
  // The wait before this one matters: without it, this check could pass before the form had
  // appeared at all.
  await until(() => expect(screen.queryByLabelText('Typeform')).toBeNull());
  // A missing form only sets `missingUrl` and must not reach `closeConsumable`.
  expect(remove).not.toHaveBeenCalled();
});
