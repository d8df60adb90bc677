type Access = 'read' | 'write' | 'delete';

/** Whether `rider` has this access to `path`. `null`, not signed in, has none. */
export type Rules = (rider: string | null, access: Access, path: string) => boolean;

/** The access of signed-in riders to a path and everything below it. `$rider` is replaced by their own id. */
const rules =
  (table: Readonly<Record<string, readonly Access[]>>): Rules =>
  (rider, access, path) =>
    rider !== null &&
    Object.entries(table).some(
      ([allowedPath, accesses]) =>
        accesses.includes(access) && `${path}/`.startsWith(`${allowedPath.replace('$rider', () => rider)}/`),
    );

export const databaseRules = rules({
  'users/$rider': ['read', 'write'],
  // Read-only: messages are sent as commands, so that nobody can write in another rider's name.
  'chats/rooms/$rider': ['read'],
  'chats/conversations/$rider': ['read'],
});

export const documentRules = rules({
  'channels/$rider/messages': ['read', 'delete'],
  'user-chatrooms-meta/$rider/rooms': ['read'],
});
