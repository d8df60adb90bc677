/** Metro loads what `import()` names; Jest needs it turned into a `require`, which this mark asks Babel for. */
module.exports = () => ({
  pre() {
    this.file.set('@babel/plugin-proposal-dynamic-import', '7.0.0');
  },
});
