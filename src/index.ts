// On phones a module runs only when one of its exports is first used. These modules have to run at the start,
// so they are imported for their side effects.
// First, since it starts a download that then runs in parallel.
import './boot/preload';
// Asks the system whether the rider wants reduced motion. The answer takes a moment and is needed
// before the first animation.
import './platform/motion';
// A link may come before the first screen.
import './platform/links';
// The system may launch the application in the background just to deliver a position of a ride.
import './modules/Tracking/recording/loadRecorder';

import { registerRootComponent } from 'expo';
import { LogBox } from 'react-native';
import { logger } from './core/logger';
import { HeadlessBrumo } from './HeadlessBrumo';
import { localNotifications } from './platform/localNotifications';
import { pushMessages } from './platform/pushMessages';

LogBox.ignoreAllLogs();

// The channel of push messages: Android doesn't show a message whose channel doesn't exist.
localNotifications
  .createChannel({ id: 'default', name: 'Default Channel' })
  // Not `.catch(logger.error)`: that would load the logger at every start.
  .catch((error) => logger.error(error));

pushMessages.setBackgroundHandler(async ({ data }) => {
  if (data) await localNotifications.incrementBadgeCount();
});

registerRootComponent(HeadlessBrumo);
