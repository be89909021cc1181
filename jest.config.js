module.exports = {
  preset: 'jest-expo',
  roots: ['<rootDir>/src', '<rootDir>/sandbox'],
  testMatch: ['**/*.test.{ts,tsx}'],
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    '^@configs/(.*)$': '<rootDir>/configs/$1',
  },
  // Many packages ship ES modules only, so they go through Babel too; its results are cached.
  transformIgnorePatterns: ['/node_modules/@react-native/babel-preset/'],
  setupFilesAfterEnv: ['<rootDir>/jest.setup.js'],
  // For what hangs. The first run on a slow machine translates whole packages inside a test.
  testTimeout: 300_000,
};
