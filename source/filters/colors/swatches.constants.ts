/* eslint-disable no-restricted-syntax -- these are the colours of goods, not of the app */

/** The slugs of each colour, in English, Ukrainian or Russian. */
export const SWATCHES = {
  '#ffffff': ['white', 'bezbarvniy', 'prozoriy', 'bestsvetniy', 'prozrachniy'],
  '#000000': ['black'],
  '#00c7ca': ['biryuzoviy'],
  '#f2dabf': ['bisque'],
  '#5578c8': ['blue'],
  '#85001a': ['bordoviy'],
  '#593c11': ['brown'],
  '#b2de82': ['chartreuse'],
  '#7b2f8f': ['darkviolet'],
  '#4b9e55': ['forestgreen'],
  '#bd9939': ['girchichniy', 'gorchichniy'],
  '#ffce02': ['gold'],
  '#fe6f61': ['koraloviy', 'koralloviy'],
  '#cfcfd1': ['lightgray'],
  '#ff97b0': ['lightpink'],
  '#80c6ff': ['lightskyblue'],
  '#cfb0ec': ['liloviy'],
  '#f6f791': ['limonniy'],
  '#98ddcc': ['m-yatniy', 'myatniy'],
  '#b32561': ['malinoviy'],
  '#fefaef': ['molochniy'],
  '#9daa65': ['olivkoviy'],
  '#ff7b01': ['pomarancheviy', 'oranzheviy'],
  '#ffae88': ['persikoviy'],
  '#fce8e7': ['pudroviy'],
  '#ff4b4c': ['red'],
  '#ffcdd5': ['svitlo-rozheviy', 'svetlo-rozoviy'],
  '#f5f5f8': ['svitlo-siriy', 'svetlo-seriy'],
  '#fef2b2': ['svitlo-zhovtiy', 'svetlo-zheltiy'],
  '#323f5d': ['temno-siniy'],
  '#8e8f94': ['temno-siriy', 'temno-seriy'],
  '#037d68': ['temno-zeleniy'],
};

/** Colours that are shown as gradients. Each key is the name of a picture, which was drawn from `stops`. */
export const GRADIENTS = {
  gold: {
    slugs: ['zolotiy', 'zolotoy'],
    stops: '#8F673E 0%, #CCAB40 20.31%, #FCE86F 50%, #B48F3F 73.44%, #A67F3A 97.92%',
  },
  silver: {
    slugs: ['sribniy', 'serebryaniy'],
    stops: '#909196 0%, #CDCDCF 20.31%, #FAFAFA 46.35%, #C3C4C6 73.44%, #8E8F94 97.92%',
  },
  bronze: { slugs: ['bronzoviy'], stops: '#754930 0%, #BC7A4A 20.31%, #FCB670 46.35%, #C57F4B 73.44%, #764A31 97.92%' },
  multiple: {
    slugs: ['riznokoloroviy', 'raznotsvetniy'],
    stops: '#FF490F 0%, #FF7B01 16.11%, #FFCE02 33.2%, #4B9E55 48.83%, #80C6FF 63.48%, #5578C8 78.12%, #7B2F8F 89.84%',
  },
};
