// The package has types only for its drawing functions.
declare module 'jsbarcode/bin/barcodes/CODE128/CODE128_AUTO.js' {
  export default class Code128 {
    constructor(text: string, options: object);
    /** `data` holds a "1" for each dark module and a "0" for each light one. */
    encode(): { data: string };
  }
}
