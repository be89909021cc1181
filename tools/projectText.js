/** Adds to a file of a generated project, once, however often the project is generated. */
exports.insertAfter = (text, place, addition) => {
  if (text.includes(addition)) return text;
  if (!text.includes(place)) throw new Error(`The phone project has no "${place}" any more.`);
  return text.replace(place, () => place + addition);
};
