/** Handlers under their request, written as in "GET api/v2/posts/:id". */
export type Routes<Handler> = Readonly<Record<string, Handler>>;

export interface Found<Handler> {
  readonly name: string;
  readonly handler: Handler;
  readonly params: Readonly<Record<string, string>>;
}

/** Finds the handler of a request. A fixed segment comes before one that stands for a value. */
export function router<Handler>(
  routes: Routes<Handler>,
): (method: string, path: string) => Found<Handler> | null {
  const table = Object.entries(routes)
    .map(([name, handler]) => {
      const [method = '', pattern = ''] = name.split(' ');
      return { name, handler, method, segments: pattern.split('/') };
    })
    .sort((a, b) => values(a.segments) - values(b.segments));
  return (method, path) => {
    const asked = path.replace(/^\/|\/$/g, '').split('/');
    for (const { name, handler, method: allowed, segments } of table) {
      if (method !== allowed || asked.length !== segments.length) continue;
      const params: Record<string, string> = {};
      const matches = segments.every((segment, index) => {
        const given = decode(asked[index] ?? '');
        if (!segment.startsWith(':')) return segment === given;
        params[segment.slice(1)] = given;
        return given !== '';
      });
      if (matches) return { name, handler, params };
    }
    return null;
  };
}

const values = (segments: readonly string[]) => segments.filter((segment) => segment.startsWith(':')).length;

function decode(segment: string): string {
  try {
    return decodeURIComponent(segment);
  } catch {
    return segment;
  }
}
