/** The browser fetches a face when a text first uses it; until then the text shows without it. */
export async function registerFaces(faces: Record<string, number | string>) {
  for (const [family, file] of Object.entries(faces)) {
    document.fonts.add(new FontFace(family, `url(${file})`, { display: 'swap' }));
  }
}
