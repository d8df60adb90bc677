/** An overview of the hooks that screens share. Import each from its own file: this one loads them all. */
export { useCurrentCoordinates } from '@/shared/location/useCurrentCoordinates';
export { useCurrentLocation } from '@/shared/location/useCurrentLocation';
export { useInitialMapCenter } from '@/shared/location/useInitialMapCenter';
export {
  filterRemoteFromLocal,
  filterSuccessfulRemote,
  getFeaturedGalleryImage,
  getFeaturedGalleryItem,
  getGalleryItemImage,
  getGalleryItemUrl,
  getGalleryItemVideo,
  mapFeatured,
  useMediaGallery,
} from '@/shared/media/galleryItems';
export { useBackButton, useBackButtonOutsideNavigation } from '@/shared/navigation/useBackButton';
export { useNotificationBar } from '@/shared/notificationBar/useNotificationBar';
export { useIsDarkMode, useTheme } from '@/shared/theme/ThemeProvider';
export { useFeaturedMediaGallery } from '@/shared/unused/useFeaturedMediaGallery';
export { useScaledImageHeight } from '@/shared/unused/useScaledImageHeight';
export { useUuid } from '@/shared/unused/useUuid';
export { useAppState, useAppStateChange, useToBackground, useToForeground } from './useAppState';
export { useChannelListener } from './useChannelListener';
export { useInputFocus } from './useInputFocus';
export { useInterval } from './useInterval';
export { useNavigateToAppStore } from './useNavigateToAppStore';
export { useOnce } from './useOnce';
export { usePrevious } from './usePrevious';
export { useResponseError } from './useResponseError';
export { useScrollToTop } from './useScrollToTop';
export { useTimeout } from './useTimeout';
