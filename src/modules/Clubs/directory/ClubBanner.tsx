import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** A banner's width divided by its height. */
export const BANNER_IMAGE_RATIO = 1.6;
export const DEFAULT_BANNER_OVERLAY_OPACITY = 0.3;

export interface ClubBannerProps {
  source: { readonly uri?: string };
  /** The window's, if absent. */
  width?: number;
  height?: number;
  /** How dark the veil over the picture is, from 0 to 1. */
  overlayTransparency?: number;
  style?: StyleProp<ViewStyle>;
}

/** A club's picture under a veil on which texts can be read. */
export const ClubBanner = (_: ClubBannerProps): ReactNode => null;
