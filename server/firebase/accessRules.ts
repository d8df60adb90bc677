export type Access = 'read' | 'write' | 'delete';

/** Whether `rider` may do this at `path`. Whoever is not signed in, `null`, may do nothing. */
export type Rules = (rider: string | null, access: Access, path: string) => boolean;

/** What a signed-in rider may do at a path and at everything below it; `$rider` stands for their own id. */
const rules =
  (table: Readonly<Record<string, readonly Access[]>>): Rules =>
  (rider, access, path) =>
    rider !== null &&
    Object.entries(table).some(
      ([place, allowed]) =>
        allowed.includes(access) && `${path}/`.startsWith(`${place.replace('$rider', () => rider)}/`),
    );

export const databaseRules = rules({
  'users/$rider': ['read', 'write'],
  // Riders write to each other through commands, so that nobody writes in another's name.
  'chats/rooms/$rider': ['read'],
  'chats/conversations/$rider': ['read'],
});

export const documentRules = rules({
  'channels/$rider/messages': ['read', 'delete'],
  'user-chatrooms-meta/$rider/rooms': ['read'],
});
