import type { Feature } from '../core/feature';
import { Reply } from '../core/http';

/** Brumo's web site, as far as the application sends riders there. */
export const webSite: Feature = {
  open: {
    'GET brumo.example/terms': () => new Reply(200, terms, { 'Content-Type': 'text/html; charset=utf-8' }),
  },
};

const terms = `<!DOCTYPE html>
<html lang="en">
<meta name="viewport" content="width=device-width">
<title>Brumo's Terms of Service</title>
<style>
  body { max-width: 34em; margin: 12vh auto; padding: 0 24px; font: 18px/1.5 system-ui; color: #ccc; background: #121212 }
  h1 { color: #fff; line-height: 1.2 }
</style>
<h1>Brumo's Terms of Service</h1>
<p>This Brumo is a demonstration that runs on your own computer. Its riders are invented, and nothing that you write
leaves this machine.</p>
<p>So there is only one term: enjoy the ride.</p>`;
