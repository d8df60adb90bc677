/** Metro handles `import()` itself, but Jest needs a `require` in its place. This flag makes Babel write one. */
module.exports = () => ({
  pre() {
    this.file.set('@babel/plugin-proposal-dynamic-import', '7.0.0');
  },
});
