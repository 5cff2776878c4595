/*
 * Chooses the pictures that mark a user's standing and answers simple questions about her type and
 * status. The type is looked at first; the gifter and ambassador roles count only where the type
 * has no pictures of its own. Missing users are accepted throughout and yield null or the default
 * answer.
 */
import type { UserRecord } from '#api/records.ts';
import type { Picture } from '#img/picture.tsx';
import { userBadges } from '#img/userBadges.tsx';
import { UserStatus, UserTypes } from './recordValues.ts';

export { UserStatus, UserTypes };

type User = UserRecord | null | undefined;

/** These strings are both shown and sent. */
export const reportReasons = ['Spam or scam', 'Rude', 'Pornographic, Hate or Threat', 'Self Harm'];

type Badges = (typeof userBadges)['admin'];

function badgesOfType(user: User): Badges | undefined {
  switch (user?.type) {
    case UserTypes.Admin:
    case UserTypes.ForumAdmin:
      return userBadges.admin;
    case UserTypes.Expert:
      return userBadges.expert;
    case UserTypes.Staff:
      return userBadges.staff;
    case UserTypes.Verified:
      return userBadges.verified;
    default:
      return undefined;
  }
}

/**
 * A forum admin who is also a gifter gets the admin set; a normal user with both roles gets the
 * gifter set.
 */
function badgesOfUser(user: User): Badges | undefined {
  const byRole = user?.is_gifter ? userBadges.gifter : user?.is_ambassador ? userBadges.ambassador : undefined;
  return badgesOfType(user) ?? byRole;
}

/**
 * The two badge getters ignore the roles, while label and frame below fall back to them.
 */
export const getBadge = (user: User): Picture | null => badgesOfType(user)?.badge ?? null;
export const getBadgeWithBorder = (user: User): Picture | null => badgesOfType(user)?.badgeWithBorder ?? null;
export const getBadgeLabel = (user: User): Picture | null => badgesOfUser(user)?.label ?? null;
export const getBadgeFrame = (user: User): Picture | null => badgesOfUser(user)?.frame ?? null;

/** The badge on the edge of an avatar; null for an unknown user type. */
export function getAvatarBadge(user: User): Picture | null {
  // Any type but Normal is settled here, so a gifter of an unknown type gets null, not the gifter
  // badge.
  if (!isNormalUser(user)) return getBadgeWithBorder(user);
  return (
    (user?.is_gifter && userBadges.gifter.badgeWithBorder) ||
    (isAmbassador(user) && userBadges.ambassador.badgeWithBorder) ||
    null
  );
}

/** The frame behind an avatar; gifters and ambassadors always get theirs. */
export const getAvatarFrame = (user: User, wanted = false): Picture | null =>
  wanted || isAmbassador(user) || user?.is_gifter ? getBadgeFrame(user) : null;

/**
 * A missing user or type counts as normal.
 */
export const isNormalUser = (user: User): boolean => (user?.type ?? UserTypes.Normal) === UserTypes.Normal;
export const isGuest = (user: User): boolean => user?.status === UserStatus.Temporary;
export const isAmbassador = (user: User): boolean => Boolean(user?.is_ambassador);
