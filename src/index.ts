// Has to be the first to load.
import './platform/GestureRoot';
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
