import { randomUUID } from 'node:crypto';
import { Readable } from 'node:stream';
import { buffer } from 'node:stream/consumers';
import { Permissions } from '../../src/model/community';
import { SupportedVideoOutputFormats, UploadStatus } from '../../src/model/entities';
import { ChannelMessageTypes } from '../../src/model/notifications';
import { asList, asRecord, asText } from '../core/data';
import type { Data, Feature, OpenRequest } from '../core/feature';
import { HttpResponse, limitSize, Refusal } from '../core/http';
import { HEAD_BYTES, mediaType } from '../core/mediaType';
import type { Services } from '../core/services';
import { drawPicture, isPictureKind, shapes } from '../pictures';
import { requireActiveClub } from './clubAccess';
import { notifyDevices } from './notifyDevices';
import { changePost } from './publishPosts';
import { finishUpload, mediaKey } from './storedGalleries';

const MAX_UPLOAD_BYTES = 800_000_000;
const UPLOAD_SECONDS = 60 * 60;

const CACHE_FOREVER = 'public, max-age=31536000, immutable';

/** The folder for the single file of posts without a gallery. */
const POSTS = 'posts';

/** Serves generated pictures and uploaded files, and accepts uploads. */
export const images: Feature = {
  open: {
    // The redirect must not be cached, unlike the picture that it leads to: a new photo has to show at once.
    'GET api/v1/images/profiles/:id/avatar': ({ param, services: { tables } }) => {
      const id = param('id');
      const profile = tables.profiles.get(id);
      if (!profile) throw new Refusal(404, 'profile_not_found');
      const picture = profile.avatarUrl ?? `/api/v1/images/drawn/portrait/${id}.svg`;
      return new HttpResponse(302, null, { Location: picture, 'Cache-Control': 'no-cache' });
    },

    'GET api/v1/images/drawn/:kind/:file': ({ param }) => {
      const kind = param('kind');
      const [, seed, shape] = param('file').match(/^(.+?)(?:\.(tall|wide))?\.svg$/) ?? [];
      if (!seed || !isPictureKind(kind)) throw new Refusal(404, 'not_found');
      const headers = { 'Content-Type': 'image/svg+xml', 'Cache-Control': CACHE_FOREVER };
      return new HttpResponse(200, drawPicture(kind, seed, shapes[shape as keyof typeof shapes]), headers);
    },

    'GET api/v1/images/:key*': (request) => sendFile(request, 'application/octet-stream'),
    'GET api/v1/videos/:key*': (request) => sendFile(request, 'video/mp4'),

    // The signed URL decides where the file is stored, whatever else the request says.
    'PUT uploads/:token': async ({ param, content, services }) => {
      const claims = services.tokens.read('upload', param('token'));
      if (!claims) throw new Refusal(403, 'upload_expired');
      const { sub: key, contentType } = claims;
      await services.files.save(key, Readable.from(limitSize(MAX_UPLOAD_BYTES, content)));
      const [folder, id = ''] = key.split('/');
      if (folder === POSTS)
        finishPostFile(services, id, asText(contentType).startsWith('video/') ? key : null);
      else finishUpload(services, key, (await services.files.open(key))?.size === 0);
    },
  },

  functions: {
    getUploadUrl(data, { rider, services }) {
      const key = mediaKey(...uploadFolder(services, rider, data), randomUUID());
      const [image] = asList(data.uploadableObjects).map(asRecord);
      const { url } = createUpload(services, { key, contentType: asText((image ?? data).contentType) });
      return { urls: [url], key };
    },
  },
};

/** Returns a URL that accepts one file with PUT, for an hour. */
export function createUpload(
  { tokens, origin }: Services,
  { key, contentType = '' }: { readonly key: string; readonly contentType?: string },
): { url: string; key: string } {
  return { url: `${origin}/uploads/${tokens.make('upload', key, UPLOAD_SECONDS, { contentType })}`, key };
}

/**
 * Sends an uploaded file, or the requested range of it. The media type comes from its content, never from the
 * uploader, so that no browser renders it as a page. `fallbackType` is for unknown content.
 */
async function sendFile(
  { param, headers, services }: OpenRequest,
  fallbackType: string,
): Promise<HttpResponse> {
  const file = await services.files.open(param('key'));
  if (!file) throw new Refusal(404, 'not_found');
  const type = mediaType(await buffer(file.read(0, HEAD_BYTES - 1))) ?? fallbackType;

  const common = {
    'Content-Type': type,
    'X-Content-Type-Options': 'nosniff',
    'Cache-Control': CACHE_FOREVER,
    'Accept-Ranges': 'bytes',
  };
  const range = readRange(headers.range, file.size);
  if (range === null)
    return new HttpResponse(200, file.read(), { ...common, 'Content-Length': String(file.size) });
  const [start, end] = range;
  if (start > end) return new HttpResponse(416, null, { 'Content-Range': `bytes */${file.size}` });
  return new HttpResponse(206, file.read(start, end), {
    ...common,
    'Content-Length': String(end - start + 1),
    'Content-Range': `bytes ${start}-${end}/${file.size}`,
  });
}

/** Parses "bytes=…". Multiple ranges are not supported: the whole file is sent then. */
function readRange(header: string | undefined, size: number): [start: number, end: number] | null {
  const [, start = '', end = ''] = header?.match(/^bytes=(\d*)-(\d*)$/) ?? [];
  if (start === '') return end === '' ? null : [Math.max(0, size - Number(end)), size - 1];
  return [Number(start), end === '' ? size - 1 : Math.min(Number(end), size - 1)];
}

/** The folder for an upload: a club that the rider may edit, or the rider's own post. */
function uploadFolder(services: Services, rider: string, { resourcePath, postId }: Data): [string, string] {
  const path = asText(resourcePath).split('/');
  const id = asText(postId) || (path.at(-1) ?? '');
  if (path[0] === 'clubs' && path[1] === 'directory') {
    requireActiveClub(services, id, rider, Permissions.editClub);
    return ['clubs', id];
  }
  if (services.tables.posts.get(id)?.ownerId !== rider) throw new Refusal(403, 'not_yours');
  return [POSTS, id];
}

/**
 * Updates a post without a gallery after its file has arrived. Videos are not converted: one file serves as every
 * format.
 */
function finishPostFile(services: Services, postId: string, video: string | null): void {
  const post = services.tables.posts.get(postId);
  if (!post?.media) return;
  const { originalWidth = 0, originalHeight = 0 } = post.media.meta ?? {};
  const isWide = video !== null && originalWidth > originalHeight;
  const media = {
    ...post.media,
    uploadStatus: UploadStatus.succeeded,
    // Without these attributes, devices show a video as a square.
    ...(isWide && { meta: { ...post.media.meta, videoAttributes: { rotation: 0, autoRotationOff: true } } }),
  };
  const formats = Object.values(SupportedVideoOutputFormats);
  services.state.transaction(() => {
    changePost(services, postId, {
      media,
      ...(video !== null && { videos: formats.map((format) => ({ key: video, format })) }),
    });
    notifyDevices(services, post.ownerId, ChannelMessageTypes.POST_MEDIA_SUCCESS, { postId });
  });
}
