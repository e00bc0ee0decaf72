/* eslint-disable no-restricted-syntax -- these are the colours that editors choose from, not those of the app */

/** The height of the strip at the top of the home screen. The banner fills the room below it. */
export const INFO_LINE_SLIDER_MIN_HEIGHT = 40;

const [black, white] = ['#000000', '#ffffff'];

/**
 * The colours for each `colorThemeId` of a line: background and text, in the home screen's strip and in product lists.
 */
export const INFO_LINE_THEME = [
  {
    header: ['#79e9c7', black],
    catalog: ['rgba(1, 204, 153, 0.1)', '#0e4338'],
    catalogDARK: ['rgba(1, 204, 153, 0.2)', '#d0fff3'],
  },
  {
    header: ['#fdb528', black],
    catalog: ['rgba(255, 153, 0, 0.2)', '#5c2d15'],
    catalogDARK: ['rgba(255, 107, 0, 0.2)', '#ffe7d1'],
  },
  {
    header: ['#f13a5f', white],
    catalog: ['rgba(255, 55, 95, 0.1)', '#531111'],
    catalogDARK: ['rgba(255, 55, 95, 0.2)', '#ffcfd8'],
  },
  {
    header: ['#ffea40', black],
    catalog: ['rgba(255, 234, 64, 0.3)', '#523c10'],
    catalogDARK: ['rgba(255, 214, 0, 0.2)', '#fffbdd'],
  },
  {
    header: ['#205a97', white],
    catalog: ['#ddedff', '#112f56'],
    catalogDARK: ['rgba(42, 135, 255, 0.2)', '#e1eeff'],
  },
  {
    header: ['#475294', white],
    catalog: ['rgba(113, 133, 255, 0.2)', '#18124f'],
    catalogDARK: ['rgba(113, 133, 255, 0.2)', '#e6eaff'],
  },
  {
    header: ['#3f4041', white],
    headerDARK: ['#393d45', white],
    catalog: ['rgba(160, 174, 184, 0.3)', '#1f1f1f'],
    catalogDARK: ['#393d45', '#f6f6f6'],
  },
] satisfies Partial<Record<string, [ground: string, ink: string]>>[];
