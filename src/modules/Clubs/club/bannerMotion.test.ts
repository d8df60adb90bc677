/*
 * Checks both opacities of `getMotionStyles` from an uncovered banner to a covered one, including
 * the shares at which they reach their limits.
 */
import { getMotionStyles } from './bannerMotion';

test.each([
  ['at the start', 0, { headerTextOpacity: 1, headerBannerOpacity: 0.3 }],
  ['half covered', 0.5, { headerTextOpacity: 0.15, headerBannerOpacity: 0.5 }],
  ['almost covered', 0.875, { headerTextOpacity: 0, headerBannerOpacity: 1 }],
  ['covered', 1, { headerTextOpacity: 0, headerBannerOpacity: 1 }],
])('%s, the banner is as dark and its text as faint as it should be', (_, coveredShare, expected) => {
  // For 0.5 the text gets 1 - 0.85 = 0.15, and the overlay 0.3 / 0.6 = 0.5.
  const { headerTextOpacity, headerBannerOpacity } = getMotionStyles(coveredShare);
  expect(headerTextOpacity).toBeCloseTo(expected.headerTextOpacity);
  expect(headerBannerOpacity).toBeCloseTo(expected.headerBannerOpacity);
});
