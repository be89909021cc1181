module.exports = (api) => {
  const isTest = api.env('test');
  return {
    presets: ['babel-preset-expo'],
    // Tests run without a bundler, so a late load becomes a plain require there.
    plugins: isTest ? ['babel-plugin-dynamic-import-node'] : [],
  };
};
