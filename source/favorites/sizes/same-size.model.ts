/** Returns the product's whole and half sizes for a size: 40 and 40.5 for either of them. */
export function getMatchingShoesSizes(productSizes: string[], size: string) {
  const whole = parseInt(size, 10);
  return productSizes.filter((other) => parseInt(other, 10) === whole);
}
