/** The kinds of identity document, as the server names them. */
export const passport = 'passport';
export const idCard = 'IDcard';
