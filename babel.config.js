/**
 * `import * as React` makes each file a copy of React when it loads, and most files of the packages
 * do that. They all get React itself.
 */
const reactItself = ({ types }) => ({
  visitor: {
    ImportNamespaceSpecifier(path) {
      if (path.parent.source.value !== 'react') return;
      path.replaceWith(types.importDefaultSpecifier(path.node.local));
    },
  },
});

/** The bundler turns it on by itself. Tests run what ships. */
const compiler = require.resolve('babel-plugin-react-compiler', {
  paths: [require.resolve('babel-preset-expo')],
});

module.exports = (api) => {
  const isTest = api.env('test');
  return {
    presets: ['babel-preset-expo'],
    // Tests run without a bundler, so a late load becomes a plain require there.
    plugins: isTest ? ['babel-plugin-dynamic-import-node'] : [reactItself],
    overrides: isTest ? [{ exclude: /node_modules/, plugins: [[compiler, { target: '19' }]] }] : [],
  };
};
