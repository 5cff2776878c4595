import { Icon } from '#components/Icon.tsx';
import type { Picture } from '#img/picture.tsx';

/** A component instead of an icon name, because a title bar renders a string as its button's text. */
export const ShareIcon: Picture = ({ color, style }) => <Icon name="share" color={color} style={style} />;
