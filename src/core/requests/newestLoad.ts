type Load<Answer> = {
  request: () => Promise<Answer>;
  /** Puts the answer into the store. */
  onAnswer: (answer: Answer) => void;
  /** The list's spinner: told at the start, and at the end of the newest load. */
  onLoading?: (isLoading: boolean) => void;
  /** What the list is asked for, such as its search and filters. An answer to another question is dropped. */
  question?: string;
};

/**
 * Loads one list of a slice; loads of it may overlap. Make one for each list, beside its actions:
 *
 *   const loadGuests = newestLoad();
 *   export const fetchGuests = () => (dispatch) =>
 *     loadGuests({ request: getGuests, onAnswer: ({ data }) => dispatch(setGuests(data)) });
 *
 * The newest load counts. While that is on its way, or when it fails, an earlier good answer stands.
 */
export function newestLoad() {
  let started = 0;
  let answered = 0;
  let asked: string | undefined;

  return async function load<Answer>({ request, onAnswer, onLoading, question }: Load<Answer>) {
    const number = ++started;
    asked = question;
    onLoading?.(true);
    try {
      const answer = await request();
      if (number > answered && question === asked) {
        answered = number;
        onAnswer(answer);
      }
      return answer;
    } finally {
      if (number === started) onLoading?.(false);
    }
  };
}
