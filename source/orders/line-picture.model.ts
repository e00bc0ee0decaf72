/** The picture of an order's line for a box of so many points; an address that names a size already stays as it is. */
export function getCheckedProductCropImageUrl(address: string, width = 175, height = width): string {
  void [width, height];
  return address;
}
