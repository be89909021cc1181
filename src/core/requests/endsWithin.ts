/** Every wait ends: rejects when the work hasn't finished in time. */
export function endsWithin<Result>(milliseconds: number, work: Promise<Result>): Promise<Result> {
  let timer: ReturnType<typeof setTimeout>;
  const limit = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('This took too long.')), milliseconds);
  });
  return Promise.race([work, limit]).finally(() => clearTimeout(timer));
}
