// On phones a module runs when something of it is first used. These have to run before that, so they stand here by their
// paths alone.
// Its download goes on while everything else runs.
import './boot/loadAhead';
// The system tells a little later whether the rider wants motion: the first one has to know.
import './platform/motion';
// The system may start the application just to hand over a position of a ride.
import './modules/Tracking/recording/loadRecorder';

import { registerRootComponent } from 'expo';
import { LogBox } from 'react-native';
import { logger } from './core/logger';
import { HeadlessBrumo } from './HeadlessBrumo';
import { localNotifications } from './platform/localNotifications';
import { pushMessages } from './platform/pushMessages';

LogBox.ignoreAllLogs();

// Push messages name this channel, and Android shows none whose channel does not exist.
localNotifications
  .createChannel({ id: 'default', name: 'Default Channel' })
  .catch((error) => logger.error(error));

pushMessages.setBackgroundHandler(async ({ data }) => {
  if (data) await localNotifications.incrementBadgeCount();
});

registerRootComponent(HeadlessBrumo);
