/** Tells the makers of Brumo something. */
export const FeedbackScreen = () => null;
