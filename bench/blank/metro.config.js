const { join } = require('path');
const { getDefaultConfig } = require('expo/metro-config');

// The packages are the real app's.
const packages = join(__dirname, '../../node_modules');
const config = getDefaultConfig(__dirname);
config.watchFolders = [packages];
config.resolver.nodeModulesPaths = [packages];
module.exports = config;
