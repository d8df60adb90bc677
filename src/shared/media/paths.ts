import { crashReports } from '@/platform/crashReports';
import { deviceInfo } from '@/platform/deviceInfo';

/** The URI that displays a local file; `null` without a path. */
export function formatDeviceUri(path: string | null | undefined): string | null {
  if (!path) return null;
  const platform = deviceInfo.platformOs;
  const isBare = platform === 'android' && path.startsWith('/');
  const formattedPath = isBare ? `file://${path}` : path;
  const details = { category: 'image-source', data: { imgPath: path, formattedPath, platform } };
  if (isBare) {
    const message = 'Attempting to use a local image file as ImageBackround source on Android';
    crashReports.addBreadcrumb({ message, ...details });
  }
  crashReports.addBreadcrumb({ message: 'Formatted an image device uri', ...details });
  return formattedPath;
}

/** The lower-case extension of a file name or path, without the dot. Empty if there is none. */
export const extensionOf = (name: string): string => /\.(\w+)$/.exec(name)?.[1]?.toLowerCase() ?? '';
