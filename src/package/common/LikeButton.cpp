/*
 * Shows the number of likes and greys the button out where none can be given.
 */
#include "package/common/LikeButton.h"

#include "platform/qx/Label.h"

void showLikes(const Ref<Widget>& button, Amount likes, bool canLike) {
    button->find<Label>("lab_likes")->setText(likes);
    // The new number may be wider or narrower than the last.
    button->find("wt_likes")->restack();
    button->setEnabled(canLike);
    button->setGray(!canLike);
}
