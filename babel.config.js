// The build fails for a component that the React Compiler can't optimise. By default the compiler skips it without a
// word, and it is drawn more often than it need be. The directive 'use no memo' makes an exception.
const compiler = { panicThreshold: 'all_errors' };

module.exports = (api) => {
  api.cache(true);
  return { presets: [['babel-preset-expo', { 'react-compiler': compiler }]] };
};
