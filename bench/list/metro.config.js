const { join } = require('path');
const { getDefaultConfig } = require('expo/metro-config');

// The components and their packages are the real app's.
const root = join(__dirname, '../..');
const config = getDefaultConfig(__dirname);
config.watchFolders = ['src', 'configs', 'node_modules'].map((folder) => join(root, folder));
config.resolver.nodeModulesPaths = [join(root, 'node_modules')];
module.exports = config;
