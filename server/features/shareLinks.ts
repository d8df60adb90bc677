import { ActionTypes } from '../../src/model/commands';
import { asText } from '../core/data';
import type { Feature, OpenRequest } from '../core/feature';
import { HttpResponse, Refusal } from '../core/http';
import { create } from '../core/tables';

/**
 * Short links for sharing outside of Brumo. They only lead to these services or into the application, never to
 * another website: people trust the address that they see.
 */
export const shareLinks: Feature = {
  open: {
    'GET s/:id': ({ param, services }) => {
      const link = services.tables.shortLinks.get(param('id'));
      if (!link) throw new Refusal(404, 'link_not_found');
      return redirect(link.target);
    },

    // Long links contain their target twice: in the path, and in the query, which the application reads.
    'GET api/v1/share': openApplication,
    'GET api/v1/share/:kind/:id': openApplication,
    'GET api/v2/share/:kind/:id': openApplication,
  },
  commands: {
    [ActionTypes.GENERATE_SHORT_URL]: ({ linkPath }, { id, rider, services }) => {
      const link = readLink(linkPath);
      if (!link || link.protocol === SCHEME) throw new Refusal(422, 'invalid_link');
      create(services.tables.shortLinks, id, { owner: rider, host: link.host, target: targetOf(link) });
      return { shortUrl: new URL(`/s/${id}`, link).href };
    },
  },
  functions: {
    // Replaces the target of a short link, so that it also says where the link was shared.
    updateShortShareUrl: ({ longUrl, shortUrl }, { rider, services: { tables } }) => {
      const id = asText(shortUrl).split('/').at(-1) ?? '';
      const known = tables.shortLinks.get(id);
      const link = readLink(longUrl);
      if (!known || !link) throw new Refusal(404, 'link_not_found');
      if (known.owner !== rider) throw new Refusal(403, 'not_yours');
      const isOwnTarget = link.protocol === SCHEME || link.host === known.host;
      if (isOwnTarget) tables.shortLinks.update(id, { target: targetOf(link) });
      return { shortUrl };
    },
  },
};

/** The application's URL scheme. */
const SCHEME = 'brumo:';

function readLink(link: unknown): URL | undefined {
  const url = URL.canParse(asText(link)) ? new URL(asText(link)) : undefined;
  return url && ['https:', 'http:', SCHEME].includes(url.protocol) ? url : undefined;
}

/** Path and query only. A double slash at the start would name another host. */
const targetOf = ({ protocol, href, pathname, search }: URL) =>
  protocol === SCHEME ? href : pathname.replace(/^\/+/, '/') + search;

const redirect = (target: string) => new HttpResponse(302, null, { Location: target });

function openApplication({ query }: OpenRequest): HttpResponse {
  return redirect(`/?${query}`);
}
