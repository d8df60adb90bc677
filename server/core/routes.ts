/**
 * Handlers by request, written as in "GET api/v2/posts/:id". A last segment such as ":key*" matches the rest of the
 * path.
 */
export type Routes<Handler> = Readonly<Record<string, Handler>>;

interface Match<Handler> {
  readonly name: string;
  readonly handler: Handler;
  readonly params: Readonly<Record<string, string>>;
}

/**
 * Finds the handler of a request. If several routes match, the one with the fewest parameters wins, and one with a
 * wildcard comes last.
 */
export function router<Handler>(
  routes: Routes<Handler>,
): (method: string, path: string) => Match<Handler> | null {
  const table = Object.entries(routes)
    .map(([name, handler]) => {
      const [method = '', pattern = ''] = name.split(' ');
      return { name, handler, method, segments: pattern.split('/') };
    })
    .sort((a, b) => countParameters(a.segments) - countParameters(b.segments));
  return (method, path) => {
    const requested = path
      .replace(/^\/|\/$/g, '')
      .split('/')
      .map(decode);
    for (const { name, handler, method: allowed, segments } of table) {
      const params = method === allowed ? readParams(segments, requested) : null;
      if (params) return { name, handler, params };
    }
    return null;
  };
}

/** The parameters of a matching request; `null` if the pattern doesn't match. */
function readParams(
  segments: readonly string[],
  requested: readonly string[],
): Record<string, string> | null {
  const last = segments.length - 1;
  const hasWildcard = isWildcard(segments[last] ?? '');
  if (hasWildcard ? requested.length < segments.length : requested.length !== segments.length) return null;
  const params: Record<string, string> = {};
  const matches = segments.every((segment, index) => {
    const given = (hasWildcard && index === last ? requested.slice(last).join('/') : requested[index]) ?? '';
    if (!segment.startsWith(':')) return segment === given;
    params[segment.replace(/^:|\*$/g, '')] = given;
    return given !== '';
  });
  return matches ? params : null;
}

const isWildcard = (segment: string) => segment.startsWith(':') && segment.endsWith('*');

const countParameters = (segments: readonly string[]) =>
  segments.filter((segment) => segment.startsWith(':')).length + (segments.some(isWildcard) ? 100 : 0);

/** Decodes a part of a URL. Malformed encoding is left as it is. */
export function decode(part: string): string {
  try {
    return decodeURIComponent(part);
  } catch {
    return part;
  }
}
