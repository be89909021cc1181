declare module '*.png' {
  const picture: import('react-native').ImageRequireSource;
  export default picture;
}
declare module '*.jpg' {
  const picture: import('react-native').ImageRequireSource;
  export default picture;
}

declare module '*.webp' {
  const source: import('react-native').ImageRequireSource;
  export default source;
}
