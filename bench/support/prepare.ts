import { preparePage } from '../../e2e/support/prepare';

export default () => preparePage('page');
