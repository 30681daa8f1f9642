type LearningSyncBannerProps = { compact?: boolean };

/** Until records are synced, there is nothing to say about it. */
export const LearningSyncBanner: (props: LearningSyncBannerProps) => null = () => null;
