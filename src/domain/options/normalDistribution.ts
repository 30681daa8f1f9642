/** The standard normal density. */
export function normalDensity(x: number): number {
  return Math.exp(-0.5 * x * x) / Math.sqrt(2 * Math.PI);
}

/** The probability of a standard normal value below x, with all its digits far out in the left tail too. Takes the density at x. */
export function normalProbability(x: number, density: number): number {
  return x < 0 ? density * tailRatio(-x) : 1 - density * tailRatio(x);
}

/*
 * The probability beyond x divided by the density at x, the tail ratio, is 1 / (x + r(x)), where r falls from 1.14 at
 * x = -0.5 towards 1/x. The quotient of these two polynomials in x + 0.5 was fitted with 60 digits and keeps within
 * 5e-18 of r from there on. All of their terms are positive, so no digits cancel.
 */
const numerator = [
  0, 1, 31.641110711598905, 511.93537648440423, 5475.949918303498, 42578.38542060705, 251315.73307792546,
  1146715.0503909145, 4048721.767434812, 10884375.854700338, 21388778.968683697, 28035909.657256912, 19059487.49119473,
];
const denominator = [
  1, 31.141110711598884, 498.11482112861654, 5284.264451481505, 40890.422325529755, 241307.59944033597,
  1108630.5269915268, 3987122.546342611, 11142449.615393067, 23657689.68715504, 36426327.03125037, 36880213.133761175,
  18886479.148540016,
];

/** For x ≥ -0.5. It still has a value where probability and density underflow. */
export function tailRatio(x: number): number {
  let above = 0;
  let below = 0;
  for (let i = 0; i < numerator.length; i += 1) {
    above = above * (x + 0.5) + numerator[i]!;
    below = below * (x + 0.5) + denominator[i]!;
  }
  return 1 / (x + above / below);
}

/**
 * `tailRatio(x) - tailRatio(x + width)`, with all digits however small the width. Horner's scheme also gives the slope
 * of a polynomial between two points, as a sum of positive terms, where a subtraction would leave noise.
 */
export function tailRatioDrop(x: number, width: number): number {
  const a = x + 0.5;
  const b = a + width;
  let aboveA = 0;
  let aboveB = 0;
  let aboveSlope = 0;
  let belowA = 0;
  let belowB = 0;
  let belowSlope = 0;
  for (let i = 0; i < numerator.length; i += 1) {
    aboveSlope = aboveSlope * a + aboveB;
    aboveA = aboveA * a + numerator[i]!;
    aboveB = aboveB * b + numerator[i]!;
    belowSlope = belowSlope * a + belowB;
    belowA = belowA * a + denominator[i]!;
    belowB = belowB * b + denominator[i]!;
  }
  const slope = (aboveSlope * belowA - aboveA * belowSlope) / (belowA * belowB);
  return (width * (1 + slope)) / ((x + aboveA / belowA) * (x + width + aboveB / belowB));
}
