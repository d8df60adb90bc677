import type { WebSocket } from 'ws';
import type { Database, Pushes } from '../core/services';

/** Cloud Messaging for browser pages. Each page chooses its own push token and listens under it. */
export function openMessaging(database: Database) {
  const pages = new Map<WebSocket, string>();

  const pushes: Pushes = {
    send(rider, message) {
      const token = database.get(`/users/${rider}/config/instanceId`);
      for (const [page, pageToken] of pages) {
        if (pageToken === token) page.send(JSON.stringify(message));
      }
    },
  };

  return {
    pushes,
    connect(socket: WebSocket, token: string): void {
      pages.set(socket, token);
      socket.on('close', () => pages.delete(socket));
    },
  };
}
