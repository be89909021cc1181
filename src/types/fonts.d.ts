declare module '*.ttf' {
  const font: number;
  export default font;
}
declare module '*.woff2' {
  const address: string;
  export default address;
}
