#pragma once

#include "package/kingInfo/view/KingProfileView.h"

/// Another player's profile, with a private chat for a friend and a friend request for anyone else.
class OtherKingInfoView : public KingProfileView {
public:
    static constexpr auto UI_FILENAME = "ui/otherkinginfo.ui";
    using KingProfileView::KingProfileView;
    void active(const KingProfile& player);

private:
    void bindAllEvents() override;
    void addAllGlobalEventHandler() override;
    bool isFriend() const;
    void refreshChatButton();

    PlayerId _playerId;
};
