import { j6Buttons } from '#components/base/j6Buttons.tsx';
import { SingleClickUtil } from '#utils/common/SingleClickUtil.ts';
import { SemiboldText } from './Text.tsx';

/** The kit's copy of the community library's buttons, without `href` and with its own double-tap guard. */
export const { J6Button, BarButton, PillButton, BackButton, CloseButton } = j6Buttons({
  SemiboldText,
  singleClick: SingleClickUtil.singleClick,
  tintWins: true,
});
