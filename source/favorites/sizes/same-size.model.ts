/**
 * Returns those of the product's sizes that have the same whole number as `size`. For 40 as well as for 40.5, these are
 * 40 and 40.5.
 */
export function getMatchingShoesSizes(productSizes: string[], size: string) {
  const whole = parseInt(size, 10);
  return productSizes.filter((other) => parseInt(other, 10) === whole);
}
