/** `src/navigation/screens.ts` loads these screens lazily, all at once. */
export { AddEditClubScreenV2 } from './form/AddEditClubScreenV2';
export { ClubAdminLandingScreen } from './info/ClubAdminLandingScreen';
export { ClubSettingsScreen } from './info/ClubSettingsScreen';
export { ClubInviteScreen } from './invite/ClubInviteScreen';
export { ClubManageMembersScreen } from './members/ClubManageMembersScreen';
