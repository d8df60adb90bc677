/** `src/navigation/screens.ts` loads these screens lazily, all at once. */
export { ClubScreenV2 } from './club/ClubScreenV2';
export { ClubsListScreen } from './directory/ClubsListScreen';
export { ClubsScreen } from './directory/ClubsScreen';
export { ClubInfoScreen } from './info/ClubInfoScreen';
export { ClubMemberListScreen } from './members/ClubMemberListScreen';
