/**
 * Holds the titles, pictures and explanatory texts of three kinds of car seat, in a fixed order
 * from the infant seat to the all-in-one. The image paths are relative, so whoever shows them has
 * to put a host in front. Each paragraph is a string of its own, and the numbered ones carry their
 * indent as leading spaces, which trimming would remove.
 */
export const CAR_SEAT_TYPES = [
  {
    title: 'Infant car seat',
    image: 'car_seat_intro_page/1_v2.png',
    paragraphs: [
      'An infant seat is made for newborns and only ever faces the rear. Most carry a baby of up to 30 or 35 pounds, and snap in and out of a base that stays in your car.',
      'It usually lasts for the first year or so. Your baby has outgrown it when:',
      '    1. She has reached the weight or height limit on its label.',
      '    2. The top of her head is less than an inch below the top of the shell.',
      'Pediatricians recommend that children ride rear-facing for as long as their seat allows.',
    ],
  },
  {
    title: 'Convertible car seat',
    image: 'car_seat_intro_page/2_v2.png',
    paragraphs: [
      'A convertible seat faces the rear at first, typically from 5 to 40 pounds, and later turns to face forward, typically up to 65 pounds.',
      'Once your child has outgrown its forward-facing limits, it is time for a booster seat.',
    ],
  },
  {
    title: 'All-in-one car seat',
    image: 'car_seat_intro_page/3_v2.png',
    paragraphs: [
      'An all-in-one seat grows with your child: rear-facing from birth, then forward-facing, and finally as a booster.',
      'Too good to be true?',
      'These seats are larger and heavier than the others, and they stay in the car: you cannot carry a sleeping baby in one.',
    ],
  },
];
