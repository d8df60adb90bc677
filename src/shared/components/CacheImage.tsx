export { Picture as CacheImage, type PictureProps as CacheImageProps } from '@/platform/Picture';
