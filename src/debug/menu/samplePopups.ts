/*
 * Holds two ready-made popup contents as plain data, each with a picture from the image host, a
 * close button and a call to action that leads to a community topic.
 */
import { imageHost } from '#app/settings.ts';
import type { J6PopupData } from '#common/J6Popup.tsx';

/**
 * The three paragraphs are joined with line breaks into one string, and the `**` marks stay in it
 * for whatever renders the popup.
 */
export const iloPopup: J6PopupData = {
  titleImage: `${imageHost}/popups/welcome.png`,
  title: '',
  content: [
    '**Nivo Community** is the spot to chat about anything from your period to your love life.',
    'To get you started, we added you to a few groups: **Love & Sex, Birth Control, Body Questions, Health & Lifestyle, Period Talk, etc.**',
    'No question is off limits here. Support your sisters, support yourself.  Go ahead… spill!',
  ].join('\n'),
  closeButton: true,
  ctaButton: true,
  ctaTitle: 'Let’s get started!',
  ctaLink: '/community/topic/72057594038311686',
};

export const nivoPopup: J6PopupData = {
  titleImage: `${imageHost}/popups/cycle-buddies.png`,
  title: 'Come meet your cycle buddies!',
  content:
    "There's a private group of women whose cycles match yours. Come and introduce yourself to find a cycle buddy to help you through the ups and downs of TTC!",
  closeButton: true,
  ctaButton: true,
  ctaTitle: 'Find your cycle buddy now',
  ctaLink: '/community/topic/2411226',
};
