import { readdir, readFile, writeFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress } from 'node:zlib';
import react from '@vitejs/plugin-react';
import { defineConfig } from 'vite';

const root = import.meta.dirname;
const { name, slug, version } = createRequire(import.meta.url)('./app.config.js');

/** Turns `require('./picture.png')`, which phones need, into the file's address for browsers. */
const assets = {
  name: 'assets',
  enforce: 'pre',
  transform: {
    filter: { id: /\.tsx?$/, code: /\brequire\('[^']+\.(svg|png|webp|mp4)'\)/ },
    handler(code) {
      const imports = [];
      const changed = code.replace(/\brequire\('([^']+\.(svg|png|webp|mp4))'\)/g, (_, path, ending) => {
        const asset = `asset${imports.length}`;
        imports.push(`import ${asset} from '${path}?url';`);
        return ending === 'mp4' ? asset : `({ uri: ${asset} })`;
      });
      // At the end, so that line numbers stay the same.
      return { code: `${changed}\n${imports.join('')}`, map: null };
    },
  },
};

/** Benchmarks build pages with an entry script of their own. */
const otherScript = {
  name: 'other-script',
  transformIndexHtml: {
    order: 'pre',
    handler: (html) => html.replace('/src/index.ts', (usual) => process.env.PAGE_SCRIPT ?? usual),
  },
};

/**
 * Compresses the built files once, as well as it can be done. `server/pages.ts` serves them.
 * @type {import('vite').Plugin}
 */
const compressed = {
  name: 'compressed',
  apply: 'build',
  async writeBundle({ dir }) {
    const files = await readdir(dir, { recursive: true });
    const compress = async (file) =>
      writeFile(`${file}.br`, await promisify(brotliCompress)(await readFile(file)));
    await Promise.all(
      files.filter((file) => /\.(html|js|css|svg|ttf)$/.test(file)).map((file) => compress(join(dir, file))),
    );
  },
};

/** The browser build. Phones get their bundles from Metro, with `metro.config.js`. */
export default defineConfig(({ command }) => ({
  root,
  plugins: [assets, react({ compiler: true }), compressed, otherScript],
  resolve: {
    alias: [
      { find: /^react-native$/, replacement: 'react-native-web' },
      // React Native's animated lists are large and would be in the first bundle. Code that needs one uses
      // `createAnimatedComponent`.
      {
        find: /^\.\/components\/Animated(FlatList|SectionList)$/,
        replacement: 'react-native-web/dist/modules/UnimplementedView',
      },
      // React Navigation's default header and its dependencies: our screens have their own header or none.
      { find: /^\.\/Header\/(Header|HeaderBackButton)\.js$/, replacement: './Header/HeaderBackContext.js' },
      // The client of Expo's development server. Vite leaves its sockets without an answer, and browsers open one socket
      // at a time to an address: those of the local services would wait for ever.
      {
        find: /^\.\.\/async-require\/setup$/,
        replacement: 'react-native-web/dist/modules/UnimplementedView',
      },
      { find: /^@\//, replacement: `${root}/src/` },
    ],
    extensions: ['.web.tsx', '.web.ts', '.web.jsx', '.web.js', '.tsx', '.ts', '.jsx', '.mjs', '.js', '.json'],
  },
  define: {
    __DEV__: command === 'serve',
    global: 'globalThis',
    'process.env.EXPO_OS': '"web"',
    'process.env.APP_MANIFEST': JSON.stringify({ name, slug, version }),
  },
  // `npm run dev` bundles too: packages made for phones can't be served file by file.
  experimental: { bundledDev: true },
  build: {
    modulePreload: { polyfill: false },
    chunkSizeWarningLimit: 2_000,
    rolldownOptions: {
      // Expo's packages have JSX in plain files, and import types as if they were values.
      moduleTypes: { '.js': 'jsx' },
      shimMissingExports: true,
      checks: { eval: false },
      onLog(level, log, handle) {
        if (log.code !== 'SHIMMED_EXPORT') handle(level, log);
        // A `thing.web.ts` of ours lacks what `thing.ts` exports, and browsers would get `undefined`.
        else if (!log.exporter.includes('node_modules')) throw new Error(log.message);
      },
    },
  },
}));
