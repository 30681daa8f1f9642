import { Link, type LinkProps } from "react-router";

/** The link for every way inside the application. */
export function OriginLink(link: LinkProps) {
  return <Link {...link} />;
}
