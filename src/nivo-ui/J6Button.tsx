import { j6Buttons } from '../components/base/j6Buttons';
import { SingleClickUtil } from '../utils/common/SingleClickUtil';
import { SemiboldText } from './Text';

/** The kit's copy of the community library's buttons: without pages to show, and with its own record of quick clicks. */
export const { J6Button, BarButton, PillButton, BackButton, CloseButton } = j6Buttons({
  SemiboldText,
  singleClick: SingleClickUtil.singleClick,
});
