/** The owner of a post in commands, links and other screens: the club of a club post, otherwise the author. */
export const postOwner = (post: { readonly locationId?: string | null; readonly ownerId: string }): string =>
  post.locationId || post.ownerId;
