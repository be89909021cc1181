/** A class by its name, instructor, minutes, difficulty, focus, equipment and picture. */
type Line = [string, string, number, string, string, string, string];

// prettier-ignore
const CATEGORIES: [id: number, name: string, classes: Line[]][] = [
  [23, 'Yoga', [
    ['Sun Salutations', 'Priya Raman', 8, 'Beginner', 'Full Body', 'Mat', 'yoga'],
    ['Slow Flow for Long Evenings', 'Priya Raman', 25, 'Intermediate', 'Full Body', 'Mat, Block, Strap', 'terrace'],
    ['Balance on One Leg, and Then on the Other One with Closed Eyes', 'Nils Aaberg', 35, 'Advanced', 'Lower Body', 'Mat', 'yoga'],
    ['Yoga for a Strong Core', 'Priya Raman', 20, 'Intermediate', 'Core', 'Mat, Block', 'pool'],
  ]],
  [10, 'HIIT', [
    ['Four Minutes, Five Times', 'Dana Whitlock', 28, 'Advanced', 'Cardio', 'Kettlebell, Mat', 'gym'],
    ['Quiet Jumps', 'Dana Whitlock', 9, 'Beginner', 'Full Body', 'None', 'suite'],
  ]],
  [6, 'Core', [
    ['Planks and Patience', 'Nils Aaberg', 12, 'Beginner', 'Core', 'Mat', 'gym'],
    ['Center of Gravity', 'Dana Whitlock', 31, 'Advanced', 'Core', 'Mat, Ball', 'pool'],
  ]],
  [13, 'Mindfulness', [
    ['Listen to the Building', 'Priya Raman', 6, 'Beginner', 'Meditation', 'Chair', 'terrace'],
    ['Before You Sleep', 'Priya Raman', 15, 'Beginner', 'Sleep', 'Pillow', 'suite'],
  ]],
  // One that the app has no page for.
  [40, 'Dance', [['Salsa in the Kitchen', 'Dana Whitlock', 22, 'Intermediate', 'Cardio', 'None', 'cinema']]],
];

/** The pictures and the film lie on the server that is asked. */
export const fitnessCategories = (origin: string) =>
  CATEGORIES.map(([id, name, classes]) => ({
    id,
    name,
    items: classes.map(
      ([title, instructor, minutes, difficulty, focus, equipment, picture], index) => ({
        id: id * 100 + index,
        name: title,
        instructor,
        duration: minutes * 60 + 20,
        difficulty,
        focus,
        equipment,
        description: `${instructor} takes you through it step by step. Stop whenever you like, and drink some water before you go on.`,
        thumbnails: ['market', picture].map((file) => ({
          link: `${origin}/tolvary-images/training/${file}.jpg`,
        })),
        // Each load brings another address, as where they expire.
        files: [
          {
            link: `${origin}/tolvary-images/training/checklist-tutorial.mp4?at=${performance.now()}`,
          },
        ],
      }),
    ),
  }));
